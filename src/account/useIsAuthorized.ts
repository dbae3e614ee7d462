import { Lib } from '../lib/Lib';
import { useRedraw } from '../lib/useRedraw';

/** Whether the server shows the member's orders and personal data at the moment. */
export function useIsAuthorized(): boolean {
  useRedraw('JWT.authorized');
  return Lib.JWT.isAuthorized();
}
