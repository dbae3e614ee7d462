import NetInfo, { type NetInfoState, NetInfoStateType } from '@react-native-community/netinfo';

export interface ConnectivityState {
  /** "wifi", "cellular", "none", "unknown", "bluetooth", "ethernet", "wimax", "vpn" or "other". */
  type: string;
  /** How good mobile data is: "2g", "3g" or, from there on, "4g". */
  effectiveType?: string;
}

export interface Connectivity {
  state(): Promise<ConnectivityState>;
  /** What the phone knows about its own network; each may be missing. */
  routerAddress(): Promise<string | undefined>;
  localAddress(): Promise<string | undefined>;
  wifiName(): Promise<string | undefined>;
}

export const connectivity: Connectivity = {
  async state() {
    const state = await NetInfo.fetch();
    if (state.type !== NetInfoStateType.cellular) return { type: state.type };
    const generation = state.details.cellularGeneration ?? undefined;
    return { type: state.type, effectiveType: generation === '5g' ? '4g' : generation };
  },

  // No package of ours tells it.
  routerAddress: async () => undefined,
  localAddress: async () => detail(await NetInfo.fetch(), 'ipAddress'),
  wifiName: async () => detail(await NetInfo.fetch(), 'ssid'),
};

function detail({ details }: NetInfoState, name: 'ipAddress' | 'ssid') {
  const value = (details as Record<string, unknown> | null)?.[name];
  return typeof value === 'string' ? value : undefined;
}
