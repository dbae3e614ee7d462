/** The analytics service. */
export interface Analytics {
  logEvent(name: string, properties: Record<string, unknown>): void;
  logScreenView(name: string): void;
  logAppOpen(): void;
  setUserId(id: string | null): void;
  /** The id of this installation at the service. Null without a service. */
  appInstanceId(): Promise<string | null>;
}

/** This build includes no analytics service. */
export const analytics: Analytics = {
  logEvent() {},
  logScreenView() {},
  logAppOpen() {},
  setUserId() {},
  appInstanceId: async () => null,
};
