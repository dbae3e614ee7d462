import { verifyAccount } from '../account/verifyAccount';
import { Lib } from '../lib/Lib';
import { isUnauthorized, type ServerResponse } from '../lib/server/response';

/** Tells the member why a request was refused, or asks for the code that the server wants first. */
export function showRefusal({ body }: ServerResponse, reason: string) {
  if (!isUnauthorized(body)) {
    Lib.Modals.alert(reason, 'Error');
    return;
  }
  Lib.JWT.setAuthorizedStatus(body);
  verifyAccount();
}
