import { crashReports } from '../platform/crashReports';

/** Tells us of a failure that the app got over. Anything can be thrown. */
export const report = (thrown: unknown) =>
  crashReports.report(thrown instanceof Error ? thrown : new Error(String(thrown)));

/** Does what must not stop that which comes after it, even when it fails. */
export function attempt(action: () => unknown) {
  try {
    action();
  } catch (error) {
    report(error);
  }
}
