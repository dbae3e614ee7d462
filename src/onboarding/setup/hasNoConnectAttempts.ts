import { Lib } from '../../lib/Lib';

/** Whether the member has tried too often to connect an existing account. */
export function hasNoConnectAttempts(): boolean {
  const flag = Lib.Mentorix.getFeatureFlagValue('no_connect_attempts');
  return typeof flag === 'boolean' ? flag : String(flag).includes('t');
}
