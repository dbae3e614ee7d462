import { Lib } from './Lib';

/**
 * While a server is asked, another account may take the member's place. This tells whether it has:
 *
 *   const isSameAccount = rememberAccount();
 *   const answer = await Lib.Remote.get<PersonalData>('/api/v3/member/pii.json');
 *   if (!isSameAccount()) return null;
 */
export function rememberAccount() {
  const { id } = Lib.Member.current;
  return () => Lib.Member.current.id === id;
}
