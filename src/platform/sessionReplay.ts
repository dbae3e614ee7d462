export interface ReplaySession {
  sessionId: string;
  replayStartUrl: string;
  replayNowUrl: string;
}

export type ReplayLogLevel = 'log' | 'debug' | 'info' | 'warn' | 'error';

/** The session recorder. Support can watch what members saw. */
export interface SessionReplay {
  /** Returns the session once the recorder is ready. Null if nothing is recorded. */
  start(): Promise<ReplaySession | null>;
  identify(userId: string, variables: Record<string, unknown>): void;
  anonymize(): void;
  event(name: string, properties: Record<string, unknown>): void;
  consent(given: boolean): void;
  restart(): void;
  shutdown(): void;
  log(level: ReplayLogLevel, message: string): void;
}

/** This build includes no session recorder. */
export const sessionReplay: SessionReplay = {
  start: async () => null,
  identify() {},
  anonymize() {},
  event() {},
  consent() {},
  restart() {},
  shutdown() {},
  log() {},
};

/** "fs-mask" hides a view with personal data in the recording, and "fs-unmask" shows it. */
export type ReplayClass = 'fs-mask' | 'fs-unmask';

/**
 * Returns the props that mark a view: `<Text {...replayClass('fs-mask')}>`. On phones, the recorder reads
 * `fsClass`. In a browser, the mark becomes the attribute `data-fs-class`.
 */
export const replayClass = (fsClass: ReplayClass): object => ({ fsClass, dataSet: { fsClass } });
