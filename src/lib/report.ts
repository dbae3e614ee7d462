import { crashReports } from '../platform/crashReports';

/** Reports an error that didn't stop the app. Accepts any thrown value. */
export const report = (thrown: unknown) =>
  crashReports.report(thrown instanceof Error ? thrown : new Error(String(thrown)));

/** Maps a list. Items for which `read` throws are reported and left out. */
export function readEach<Item, Result>(list: readonly Item[], read: (item: Item) => Result) {
  const results: Result[] = [];
  for (const item of list) attempt(() => results.push(read(item)));
  return results;
}

/** Runs an action. If it throws, the error is reported and the caller continues. */
export function attempt(action: () => unknown) {
  try {
    action();
  } catch (error) {
    report(error);
  }
}
