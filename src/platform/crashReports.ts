/** Tells us about crashes, with the lines logged before them. */
export interface CrashReports {
  log(line: string): void;
  /** Tells of an error that the app got over. */
  report(error: Error): void;
  /** Ends the app, to see that the reporter hears of it. */
  crash(): void;
}

/** No crash reporter is bound to this build. */
export const crashReports: CrashReports = {
  log() {},
  report() {},
  crash() {
    setTimeout(() => {
      throw new Error('Test Crash');
    });
  },
};
