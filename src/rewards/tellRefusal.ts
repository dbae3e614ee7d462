import { verifyAccount } from '../account/verifyAccount';
import { Lib } from '../lib/Lib';
import { isUnauthorized, type ServerResponse } from '../lib/server/response';

/** Tells why the server has not taken an order or a cancellation, or has the member enter a code for it. */
export function tellRefusal({ body }: ServerResponse, reason: string) {
  if (!isUnauthorized(body)) {
    Lib.Modals.alert(reason, 'Error');
    return;
  }
  Lib.JWT.setAuthorizedStatus(body);
  verifyAccount();
}
