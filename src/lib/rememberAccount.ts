import { Lib } from './Lib';

/**
 * Returns a check for account switches during a request:
 *
 *   const isSameAccount = rememberAccount();
 *   const response = await Lib.Remote.get<PersonalData>('/api/v3/member/pii.json');
 *   if (!isSameAccount()) return null;
 */
export function rememberAccount() {
  const { id } = Lib.Member.current;
  return () => Lib.Member.current.id === id;
}
