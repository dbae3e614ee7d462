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

/** Connection levels by the type of the connection and the generation of mobile data. */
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

/** The quality of the connection, and whether the phone is in a developers' network. */
export const Network = {
  connectionStatus: 'unknown' as ConnectionLevel,
  /** The phone's last report about its connection. */
  info: null as ConnectivityState | null,
  /** The phone's public IP address. */
  ipAddress: null as string | null,

  checkConnection(callback?: (state: ConnectivityState) => void) {
    connectivity.state().then(
      (state) => {
        callback?.(state);
        Network.onConnectivityChange(state);
        Network.info = state;
      },
      (error) => Debug.log('connectivity', 'The phone does not report its connection', error),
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

  /** Looks up the phone's public IP address. After a failure, the known one stays. */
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

  /** There is no alert for slow connections so far. */
  showSlowConnectionAlert() {},
};

/** A trusted address gives the rights of a developer, so only a secure connection is used. */
async function readPublicAddress(url = '') {
  if (!/^(https:\/\/|http:\/\/localhost[:/])/.test(url)) return null;
  try {
    const response = await fetch(url, { headers: { Accept: 'text/plain' } });
    const address = response.ok && (await response.text()).trim();
    // The first half of an IPv6 address identifies the network.
    return address && (address.includes(':') ? address.split(':', 4).join(':') : address);
  } catch {
    return null;
  }
}

Network.checkConnection();
connectivity.onChange(() => Network.checkConnection());
Trigger.on('App.configured', 'Network.getPublicIPAddress', () => Network.getPublicIPAddress());
