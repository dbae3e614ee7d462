import type { RouteName } from '../app/navigation/RouteRegistry';
import { Lib } from '../lib/Lib';

/** Closes a screen that has done its job, even if another screen covers it by now. */
export function leave(screen: RouteName) {
  if (Lib.Router.getCurrentRoute() === screen) Lib.Router.back();
  else Lib.Router.forget([screen]);
}
