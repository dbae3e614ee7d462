export interface AttributionOptions {
  devKey?: string;
  isDebug?: boolean;
  /** On iOS: the App Store id. */
  appId?: string;
}

export interface ConversionEvent {
  status: string;
  type: string;
  data?: Record<string, unknown>;
}

/** Tells which campaign or invitation an installation came from. */
export interface Attribution {
  /** Resolves once the service runs; rejects when it cannot. */
  start(options: AttributionOptions): Promise<void>;
  onConversionData(listener: (event: ConversionEvent) => void): void;
  deviceId(): Promise<string>;
  /** The template of this edition's invitation links. */
  setInviteTemplate(id: string): void;
  inviteLink(parameters: Record<string, unknown>): Promise<string>;
  logEvent(name: string, values: Record<string, unknown>): Promise<void>;
  /** With the push token the service notices when the app is removed. */
  setUninstallToken(token: string): void;
}

const unavailable = async () => {
  throw new Error('This build has no attribution service');
};

/** No attribution service is bound to this build: each installation counts as organic. */
export const attribution: Attribution = {
  start: unavailable,
  onConversionData() {},
  deviceId: unavailable,
  setInviteTemplate() {},
  inviteLink: unavailable,
  logEvent: unavailable,
  setUninstallToken() {},
};
