import { Lib } from '../lib/Lib';
import { rememberAccount } from '../lib/rememberAccount';

/** Opens a modal that the member hasn't asked for, as soon as no other one is open. They may be typing there. */
export function whenModalsAreFree(show: () => void, isSameAccount = rememberAccount()) {
  if (!isSameAccount()) return;
  if (Lib.Modals.visible()) setTimeout(whenModalsAreFree, 500, show, isSameAccount);
  else show();
}
