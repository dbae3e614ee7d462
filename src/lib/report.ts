import { crashReports } from '../platform/crashReports';

/** Tells us of a failure that the app got over. Anything can be thrown. */
export const report = (thrown: unknown) =>
  crashReports.report(thrown instanceof Error ? thrown : new Error(String(thrown)));

/** What becomes of each entry of a list. One that can't be read is reported and left out. */
export function readEach<Item, Result>(list: readonly Item[], read: (item: Item) => Result) {
  const results: Result[] = [];
  for (const item of list) attempt(() => results.push(read(item)));
  return results;
}

/** Does what must not stop that which comes after it, even when it fails. */
export function attempt(action: () => unknown) {
  try {
    action();
  } catch (error) {
    report(error);
  }
}
