import { editions, readEdition } from '../editions/readEdition';
import { refuse } from './request';

/** The path of the staging servers. */
export const STAGING = '/staging';
export const isStaging = (path: string) => path.startsWith(`${STAGING}/`);

const mainApi = 'the main API';

/** The service of each API key: "orbexa_staging_api_key" is for the paths under "/staging/orbexa". */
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

/** Refuses requests with the API key of another service. */
export function checkKey(path: string, key: unknown) {
  const owner = owners.get(key);
  const known = [...owners.values()];
  const [, first = ''] = path.replace(STAGING, '').split('/');
  const service = known.includes(first) ? first : mainApi;
  // Only some services have a separate key for staging.
  const stagingService = `staging ${service}`;
  const asked = isStaging(path) && known.includes(stagingService) ? stagingService : service;
  if (owner && owner !== asked) refuse(401, `this is the key of ${owner}, not of ${asked}`);
}
