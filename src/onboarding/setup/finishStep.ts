import { CommonActions } from '@react-navigation/native';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { RootScreen } from './RouteSelector';

interface FinishedStep {
  /** The member came from a menu of the main app and goes back there. */
  fromMenu?: boolean;
  /** How long the member sees that the answer was taken. */
  wait?: number;
  /** The name of a step that ends with the completion screen when it is the last one. */
  source?: string;
}

/** What every step of the setup does when the member is done with it. */
export function finishStep({ fromMenu = false, wait = 0, source }: FinishedStep = {}) {
  setTimeout(() => {
    if (fromMenu) Lib.Router.back();
    else goOn(source);
  }, wait);
}

/** Leads to the next step of the setup, or into the main app. */
export function goOn(source?: string) {
  const next = Lib.RouteSelector.next();
  if (next !== 'Navigator') {
    handles.rootNavigation?.navigate(next, undefined, { pop: true });
  } else if (source && Lib.Mentorix.getHomeRoute() === 'home_feed8') {
    handles.rootNavigation?.navigate('StepCompletion', {
      title: 'Great start!',
      points: Lib.Member.current.points,
      fromRoot: true,
      source,
    });
  } else enterApp();
}

/** Leaves the setup for good. */
export const enterApp = () => showOnly('Navigator');

/** Leaves nothing to go back to. A screen that is already alone stays as it is. */
export function showOnly(name: RootScreen) {
  const routes = handles.rootNavigation?.getState()?.routes ?? [];
  if (routes.length === 1 && routes[0]?.name === name) return;
  handles.rootNavigation?.dispatch(CommonActions.reset({ index: 0, routes: [{ name }] }));
}
