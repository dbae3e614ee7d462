import type { RouteName } from '../app/navigation/RouteRegistry';
import { Lib } from '../lib/Lib';

/** Opens a screen for developers. During the setup it would open only later, over the home screen. */
export function openTool(name: RouteName) {
  if (Lib.Router.ready()) Lib.Router.follow(name);
  else Lib.Modals.alert('This opens after the setup.');
}
