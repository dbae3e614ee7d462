import { Lib } from '../lib/Lib';
import { rememberAccount } from '../lib/rememberAccount';

/** Shows what comes by itself once no other modal is open: the member may be typing a code there. */
export function whenModalsAreFree(show: () => void, isSameAccount = rememberAccount()) {
  if (!isSameAccount()) return;
  if (Lib.Modals.visible()) setTimeout(whenModalsAreFree, 500, show, isSameAccount);
  else show();
}
