import { Lib } from '../lib/Lib';

/** Shows what comes by itself once no other modal is open: the member may be typing a code there. */
export function whenModalsAreFree(show: () => void, account = Lib.Member.current.id) {
  if (account !== Lib.Member.current.id) return;
  if (Lib.Modals.visible()) setTimeout(whenModalsAreFree, 500, show, account);
  else show();
}
