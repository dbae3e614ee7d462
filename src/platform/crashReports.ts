/** Tells us about crashes, with the lines logged before them. */
export interface CrashReports {
  log(line: string): void;
}

/** No crash reporter is bound to this build. */
export const crashReports: CrashReports = { log() {} };
