/** A measured stretch of time with its counts. */
export interface Trace {
  putMetric(name: string, value: number): void;
  incrementMetric(name: string, by: number): void;
  stop(): void;
}

export interface Performance {
  /** The trace runs at once: nothing ever waits for the service. */
  startTrace(name: string): Trace;
}

/** No performance service is bound to this build. */
export const performance: Performance = {
  startTrace: () => ({ putMetric() {}, incrementMetric() {}, stop() {} }),
};
