import { type ConnectivityState, connectivity } from '../../platform/connectivity';
import { dispatch } from '../actions';
import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { Trigger } from '../Trigger';

type ConnectionLevel = 'unknown' | 'none' | 'slow' | 'fast';

declare module '../actions' {
  interface Actions {
    'Network:Public:Ip:Loaded': { ip: string; whitelisted: boolean };
  }
}

/** By the type of a connection, and by the quality of mobile data. */
const levels = new Map<string, ConnectionLevel>([
  ['none', 'none'],
  ['unknown', 'none'],
  ['wifi', 'fast'],
  ['bluetooth', 'fast'],
  ['ethernet', 'fast'],
  ['wimax', 'fast'],
  ['cellular', 'slow'],
  ['2g', 'slow'],
  ['3g', 'slow'],
  ['4g', 'fast'],
]);

/** How good the connection is, and whether the phone is in a network of developers. */
export const Network = {
  connectionStatus: 'unknown' as ConnectionLevel,
  /** What the phone last told about its connection. */
  info: null as ConnectivityState | null,
  /** The phone's public address. */
  ipAddress: null as string | null,

  checkConnection(callback?: (state: ConnectivityState) => void) {
    connectivity.state().then(
      (state) => {
        callback?.(state);
        Network.onConnectivityChange(state);
        Network.info = state;
      },
      (error) => Debug.log('connectivity', 'The phone does not tell', error),
    );
  },

  onConnectivityChange(state: ConnectivityState) {
    const before = Network.connectionStatus;
    const now = Network.normalizedConnectionStatus(state);
    Debug.verbose('connectivity', before, now);
    if (now !== before) {
      Lib.Developer.toastMessage(`Connection: ${state.type}`);
      Debug.log('connectivity', 'Connection changed:', now);
    }
    if (before !== 'none' && now === 'none') Lib.Lifecycle.lostConnection();
    if (before === 'none' && now !== 'none') Lib.Lifecycle.aquiredConnection(now);
    if (before === 'fast' && now === 'slow') Lib.Lifecycle.downgradedConnection();
    Network.connectionStatus = now;
  },

  normalizedConnectionStatus: ({ type, effectiveType = '' }: ConnectivityState): ConnectionLevel =>
    levels.get(effectiveType) ?? levels.get(type) ?? 'unknown',

  /** Asks how the phone is seen from outside; without a good answer nothing changes. */
  async getPublicIPAddress(callback?: (ip: string) => void) {
    const ip = await readPublicAddress(Lib.Build.get('ADDRESS_ECHO_URL'));
    if (!ip) return;
    Network.ipAddress = ip;
    const whitelisted = Network.connectedToWhitelistedIP();
    dispatch({ type: 'Network:Public:Ip:Loaded', ip, whitelisted });
    callback?.(ip);
  },

  connectedToWhitelistedIP(): boolean {
    const { ipAddress } = Network;
    return ipAddress !== null && Boolean(Lib.Build.get('TRUSTED_ADDRESSES')?.includes(ipAddress));
  },

  /** A slow connection raises no alert so far. */
  showSlowConnectionAlert() {},
};

/** The answer may make a developer of a member, so nobody on the way may be able to change it. */
async function readPublicAddress(url = '') {
  if (!/^(https:\/\/|http:\/\/localhost[:/])/.test(url)) return null;
  try {
    const response = await fetch(url, { headers: { Accept: 'text/plain' } });
    const address = response.ok && (await response.text()).trim();
    // Of an IPv6 address, the first half names the network.
    return address && (address.includes(':') ? address.split(':', 4).join(':') : address);
  } catch {
    return null;
  }
}

Network.checkConnection();
connectivity.onChange(() => Network.checkConnection());
Trigger.on('App.configured', 'Network.getPublicIPAddress', () => Network.getPublicIPAddress());
