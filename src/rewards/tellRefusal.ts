import { verifyAccount } from '../account/verifyAccount';
import { Lib } from '../lib/Lib';
import { type Answer, isUnauthorized } from '../lib/server/response';

/** Tells why the server has not taken an order or a cancellation, or has the member enter a code for it. */
export function tellRefusal({ reply }: Answer, reason: string) {
  if (!isUnauthorized(reply)) {
    Lib.Modals.alert(reason, 'Error');
    return;
  }
  Lib.JWT.setAuthorizedStatus(reply);
  verifyAccount();
}
