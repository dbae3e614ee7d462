import { editions, readEdition } from '../editions/readEdition';
import { type Params, refuse } from './request';

const mainApi = 'the main API';

/** Whose each key of the editions is: "orbexa_staging_api_key" opens what lies under "/orbexa". */
const owners = new Map(
  editions.flatMap((slug) =>
    Object.entries(readEdition(slug).build).flatMap(([name, key]) => {
      const match = /^(?:(\w+?)_)?(?:staging_|v2_)?api_key$/.exec(name);
      return match ? [[key, ownerOf(match[1])] as const] : [];
    }),
  ),
);

function ownerOf(service = '') {
  return ['', 'config'].includes(service) ? mainApi : service;
}

/** Refuses a call that came through the client of another service, as that service would. */
export function checkKey(path: string, { api_key }: Params) {
  const owner = owners.get(api_key);
  const [, first = ''] = path.split('/');
  const asked = [...owners.values()].includes(first) ? first : mainApi;
  if (owner && owner !== asked) refuse(401, `the key of ${owner} does not open ${asked}`);
}
