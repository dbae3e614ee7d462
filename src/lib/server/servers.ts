import { handles } from '../handles';
import { Store } from '../Store';
import { Trigger } from '../Trigger';

declare module '../handles' {
  interface Handles {
    /** Hosts that a developer has switched to. */
    sevrinHost?: string;
    orbexaHost?: string;
    gatewayHost?: string;
    surveyHost?: string;
    prereleaseMode?: boolean;
  }
}

declare module '../Store' {
  interface StoredValues {
    sevrinHost: string;
    orbexaHost: string;
    gatewayHost: string;
    surveyHost: string;
    prereleaseMode: boolean;
  }
}

declare module '../Trigger' {
  interface Events {
    /** A developer has switched to the servers for tests, or back. */
    'Servers.switched': undefined;
  }
}

/** Each has members and tokens of its own, which the other one must never see. */
export type Side = 'production' | 'staging';

/** These servers know the member by the token. */
const memberHosts = ['sevrinHost', 'orbexaHost', 'gatewayHost'] as const;
const hosts = [...memberHosts, 'surveyHost'] as const;

export const sideOf = (address: string): Side =>
  memberHosts.some((name) => handles[name] && address.startsWith(handles[name]))
    ? 'staging'
    : 'production';

/** That of the main API, which says who the member is. */
export const mainSide = (): Side => (handles.sevrinHost ? 'staging' : 'production');

export const needsStagingToken = () => memberHosts.some((name) => handles[name]);

/** Without an address it is the server in use again. */
export function switchServer(name: (typeof hosts)[number], address: string) {
  handles[name] = address;
  Store.set(name, address);
  Trigger.fire('Servers.switched');
}

/** What a developer has switched to in an earlier run holds from the first request on. */
export function restoreServers() {
  for (const name of hosts) handles[name] = Store.get(name, '');
  handles.prereleaseMode = Store.get('prereleaseMode', false);
}

/** Whether a developer has chosen other servers, or another version of the app, than members have. */
export const hasSwitched = () =>
  [...hosts, 'prereleaseMode' as const].some((name) => handles[name]) ||
  Store.get('codePushDeployment', 'production') !== 'production';

export function leaveServers() {
  for (const name of [...hosts, 'prereleaseMode'] as const) {
    delete handles[name];
    Store.rm(name);
  }
  Store.rm('codePushDeployment');
}
