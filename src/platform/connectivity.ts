import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';

export interface ConnectivityState {
  /** "wifi", "cellular", "none", "unknown", "bluetooth", "ethernet", "wimax", "vpn" or "other". */
  type: string;
  /** How good mobile data is: "2g", "3g" or, from there on, "4g". */
  effectiveType?: string;
}

export interface Connectivity {
  state(): Promise<ConnectivityState>;
  /** As long as the app runs. */
  onChange(listener: () => void): void;
}

export const connectivity: Connectivity = {
  async state() {
    const state = await NetInfo.fetch();
    if (state.type !== NetInfoStateType.cellular) return { type: state.type };
    const generation = state.details.cellularGeneration ?? undefined;
    return { type: state.type, effectiveType: generation === '5g' ? '4g' : generation };
  },
  onChange(listener) {
    NetInfo.addEventListener(listener);
  },
};
