import { rememberAccount } from '../rememberAccount';

/**
 * Tells which responses are still valid, as they may arrive in any order and after an account switch:
 *
 *   const begin = newestResponses();
 *
 *   const isNewest = begin();
 *   const apps = listOf(await remote.get<InstalledApp[]>('/installed_apps.json'));
 *   if (apps && isNewest()) keep(apps);
 *
 * `begin()()` makes the responses to all earlier requests invalid, for example after a change of the data.
 */
export function newestResponses() {
  let begun = 0;
  let newest = 0;
  return () => {
    begun += 1;
    const number = begun;
    const isSameAccount = rememberAccount();
    return () => {
      if (number < newest || !isSameAccount()) return false;
      newest = number;
      return true;
    };
  };
}
