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
    /** A developer has switched to the staging servers, or back. */
    'Servers.switched': undefined;
  }
}

/** Both sides have their own members and tokens, which must never be sent to the other side. */
export type Side = 'production' | 'staging';

/** The servers that identify the member by the token. */
const memberHosts = ['sevrinHost', 'orbexaHost', 'gatewayHost'] as const;
const hosts = [...memberHosts, 'surveyHost'] as const;

export const sideOf = (address: string): Side =>
  memberHosts.some((name) => handles[name] && address.startsWith(handles[name]))
    ? 'staging'
    : 'production';

/** The side of the main API, which decides who the member is. */
export const mainSide = (): Side => (handles.sevrinHost ? 'staging' : 'production');

export const needsStagingToken = () => memberHosts.some((name) => handles[name]);

/** Switches to another server, or back to the default one if the address is empty. */
export function switchServer(name: (typeof hosts)[number], address: string) {
  handles[name] = address;
  Store.set(name, address);
  Trigger.fire('Servers.switched');
}

/** Restores the servers that a developer has chosen, before the first request. */
export function restoreServers() {
  for (const name of hosts) handles[name] = Store.get(name, '');
  handles.prereleaseMode = Store.get('prereleaseMode', false);
}

/** Whether a developer has chosen other servers or another version of the app. */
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
