import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';

export interface ConnectivityState {
  /** "wifi", "cellular", "none", "unknown", "bluetooth", "ethernet", "wimax", "vpn" or "other". */
  type: string;
  /** The quality of mobile data: "2g", "3g", or "4g" for that and anything faster. */
  effectiveType?: string;
}

export interface Connectivity {
  state(): Promise<ConnectivityState>;
  /** Calls the listener at each change, as long as the app runs. */
  onChange(listener: () => void): void;
}

// The app doesn't need to know whether the internet is reachable. By default, iPhones would ask a page of a third
// party each minute.
NetInfo.configure({ reachabilityShouldRun: () => false });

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
