import type { RouteName } from '../app/navigation/RouteRegistry';
import { Lib } from '../lib/Lib';

/** Closes a screen that only leads elsewhere. It may have been left already, or lie below another one. */
export function leave(screen: RouteName) {
  if (Lib.Router.getCurrentRoute() === screen) Lib.Router.back();
  else Lib.Router.forget([screen]);
}
