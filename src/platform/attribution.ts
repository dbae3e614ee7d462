export interface AttributionOptions {
  devKey?: string;
  isDebug?: boolean;
  /** The App Store id, on iOS. */
  appId?: string;
}

export interface ConversionEvent {
  status: string;
  type: string;
  data?: Record<string, unknown>;
}

/** The install attribution service. It reports which campaign or invitation an installation came from. */
export interface Attribution {
  /** Resolves once the service runs, and rejects if it can't start. */
  start(options: AttributionOptions): Promise<void>;
  onConversionData(listener: (event: ConversionEvent) => void): void;
  deviceId(): Promise<string>;
  /** Sets the template for this edition's invitation links. */
  setInviteTemplate(id: string): void;
  inviteLink(parameters: Record<string, unknown>): Promise<string>;
  logEvent(name: string, values: Record<string, unknown>): Promise<void>;
  /** Passes on the push token, with which the service notices that the app was uninstalled. */
  setUninstallToken(token: string): void;
}

const unavailable = async () => {
  throw new Error('This build has no attribution service');
};

/** This build includes no attribution service, so each installation counts as organic. */
export const attribution: Attribution = {
  start: unavailable,
  onConversionData() {},
  deviceId: unavailable,
  setInviteTemplate() {},
  inviteLink: unavailable,
  logEvent: unavailable,
  setUninstallToken() {},
};
