/** Usage analytics of the app. */
export interface Analytics {
  logEvent(name: string, properties: Record<string, unknown>): void;
  logScreenView(name: string): void;
  logAppOpen(): void;
  setUserId(id: string | null): void;
  /** Identifies this installation to the service; null without one. */
  appInstanceId(): Promise<string | null>;
}

/** No analytics service is bound to this build. */
export const analytics: Analytics = {
  logEvent() {},
  logScreenView() {},
  logAppOpen() {},
  setUserId() {},
  appInstanceId: async () => null,
};
