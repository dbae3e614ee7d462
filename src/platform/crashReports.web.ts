import type { CrashReports } from './crashReports';

/** In a browser, reported errors appear among the errors of the page. */
export const crashReports: CrashReports = {
  log() {},
  report: (error) => globalThis.reportError(error),
  crash() {
    setTimeout(() => {
      throw new Error('Test Crash');
    });
  },
};
