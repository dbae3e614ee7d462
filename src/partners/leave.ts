import { Lib } from '../lib/Lib';

/** Closes a screen that only leads elsewhere. It may have been left already. */
export function leave(screen: string) {
  if (Lib.Router.getCurrentRoute() === screen) Lib.Router.back();
}
