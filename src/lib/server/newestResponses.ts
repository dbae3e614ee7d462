import { rememberAccount } from '../rememberAccount';

/**
 * Answers may come in any order, and after another account has taken the member's place. This tells
 * which of them still count:
 *
 *   const begin = newestAnswers();
 *
 *   const isNews = begin();
 *   const apps = listOf(await remote.get<InstalledApp[]>('/installed_apps.json'));
 *   if (apps && isNews()) keep(apps);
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
