/** A running performance measurement. */
export interface Trace {
  putMetric(name: string, value: number): void;
  incrementMetric(name: string, by: number): void;
  stop(): void;
}

export interface Performance {
  /** Starts a measurement. It never waits for the service. */
  startTrace(name: string): Trace;
}

/** This build includes no performance service. */
export const performance: Performance = {
  startTrace: () => ({ putMetric() {}, incrementMetric() {}, stop() {} }),
};
