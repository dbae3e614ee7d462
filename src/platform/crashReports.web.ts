import type { CrashReports } from './crashReports';

/** A browser lists what is reported among the errors of its page. */
export const crashReports: CrashReports = {
  log() {},
  report: (error) => globalThis.reportError(error),
  crash() {
    setTimeout(() => {
      throw new Error('Test Crash');
    });
  },
};
