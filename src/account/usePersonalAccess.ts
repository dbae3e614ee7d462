import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/server/useServerData';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'personal access': boolean;
  }
}

const retryTime = 10_000;

/**
 * Whether the server gives access to the member's orders and personal data. Undefined after a start, until
 * a request for them was accepted or refused.
 */
export function usePersonalAccess(): boolean | undefined {
  const { authorized } = Lib.JWT;
  useServerData(['personal access'], askForAccess, {
    enabled: authorized === undefined,
    refreshEvery: retryTime,
  });
  return authorized;
}

async function askForAccess() {
  await Lib.Member.fetchPII();
  return Lib.JWT.authorized;
}
