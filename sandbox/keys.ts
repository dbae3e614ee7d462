import { editions, readEdition } from '../editions/readEdition';
import { refuse } from './request';

/** Under this path are the servers for tests. */
export const STAGING = '/staging';
export const isStaging = (path: string) => path.startsWith(`${STAGING}/`);

const mainApi = 'the main API';

/** What each key of the editions opens: "orbexa_staging_api_key" what lies under "/staging/orbexa". */
const owners = new Map(
  editions.flatMap((slug) =>
    Object.entries(readEdition(slug).build).flatMap(([name, key]) => {
      const match = /^(?:(\w+?)_)??(staging_)?(?:v2_)?api_key$/.exec(name);
      return match ? [[key, ownerOf(match[1], match[2])] as const] : [];
    }),
  ),
);

function ownerOf(service = '', staging = '') {
  return staging.replace('_', ' ') + (['', 'config'].includes(service) ? mainApi : service);
}

/** Refuses a call that came through the client of another service, as that service would. */
export function checkKey(path: string, key: unknown) {
  const owner = owners.get(key);
  const known = [...owners.values()];
  const [, first = ''] = path.replace(STAGING, '').split('/');
  const service = known.includes(first) ? first : mainApi;
  // Only some services have a key of their own for tests.
  const forTests = `staging ${service}`;
  const asked = isStaging(path) && known.includes(forTests) ? forTests : service;
  if (owner && owner !== asked) refuse(401, `the key of ${owner} does not open ${asked}`);
}
