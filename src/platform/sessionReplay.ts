export interface ReplaySession {
  sessionId: string;
  replayStartUrl: string;
  replayNowUrl: string;
}

export type ReplayLogLevel = 'log' | 'debug' | 'info' | 'warn' | 'error';

/** Records what members see, so that support can watch it. */
export interface SessionReplay {
  /** The session, once the recorder is ready; null when it does not record. */
  start(): Promise<ReplaySession | null>;
  identify(userId: string, variables: Record<string, unknown>): void;
  anonymize(): void;
  event(name: string, properties: Record<string, unknown>): void;
  consent(given: boolean): void;
  restart(): void;
  shutdown(): void;
  log(level: ReplayLogLevel, message: string): void;
}

/** No recorder is bound to this build: nothing is recorded. */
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

/** "fs-mask" hides a view with personal data from the recording, "fs-unmask" shows it as it is. */
export type ReplayClass = 'fs-mask' | 'fs-unmask';

/**
 * The props that mark a view: `<Text {...replayClass('fs-mask')}>`. The phone's recorder reads
 * `fsClass`, in a browser the mark becomes the attribute `data-fs-class` of the element.
 */
export const replayClass = (fsClass: ReplayClass): object => ({ fsClass, dataSet: { fsClass } });
