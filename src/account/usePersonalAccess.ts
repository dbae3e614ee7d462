import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/server/useServerData';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'personal access': boolean;
  }
}

const patience = 10_000;

/**
 * Whether the server shows the member's orders and personal data. After a start nobody knows before one
 * of them has come or was refused: undefined until then.
 */
export function usePersonalAccess(): boolean | undefined {
  const { authorized } = Lib.JWT;
  useServerData(['personal access'], askForAccess, {
    enabled: authorized === undefined,
    refreshEvery: patience,
  });
  return authorized;
}

async function askForAccess() {
  await Lib.Member.fetchPII();
  return Lib.JWT.authorized;
}
