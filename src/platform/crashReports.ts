/** The crash reporter. It sends crashes with the latest log lines. */
export interface CrashReports {
  log(line: string): void;
  /** Reports an error that was caught. */
  report(error: Error): void;
  /** Crashes the app, to test the crash reporter. */
  crash(): void;
}

/** This build includes no crash reporter. */
export const crashReports: CrashReports = {
  log() {},
  report() {},
  crash() {
    setTimeout(() => {
      throw new Error('Test Crash');
    });
  },
};
