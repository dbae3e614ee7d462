import { CommonActions } from '@react-navigation/native';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { RootScreen } from './RouteSelector';

/** What tells a step how it was opened: its own props. A link brings texts, which count as nothing. */
export interface StepProps {
  /** It is a screen of the root stack. Otherwise it lies above the main app. */
  fromRoot?: boolean;
  /** The member came from a menu of the main app and goes back there. */
  fromMenu?: boolean;
  navigation?: { isFocused(): boolean };
}

export interface Ending {
  /** How long the member sees that the answer was taken. */
  wait?: number;
  /** The same for who came from a menu. */
  menuWait?: number;
  /** Where a menu's member goes, if not back. */
  menuEnd?: () => void;
  /** Makes the step usable again, a moment later, for who comes back to it. */
  release?: () => void;
  /** The name of a step that ends with the completion screen when it is the last one. */
  source?: string;
}

const releaseTime = 1000;

/** What every step of the setup does when the member is done with it: `finishStep(props, { wait: 1500 })`. */
export function finishStep(step: StepProps, ending: Ending = {}) {
  const { wait = 0, menuWait = wait, menuEnd, release, source } = ending;
  const end = () => {
    if (release) setTimeout(release, releaseTime);
    // In the main app the member may have gone somewhere else, and stays there.
    if (step.fromRoot !== true && step.navigation?.isFocused() === false) return;
    if (step.fromMenu === true) (menuEnd ?? Lib.Router.back)();
    else goOn(step, source);
  };
  setTimeout(end, step.fromMenu === true ? menuWait : wait);
}

/** Leads to the next step of the setup, or into the main app. */
export function goOn({ fromRoot }: StepProps, source?: string) {
  const next = Lib.RouteSelector.next();
  if (next !== 'Navigator') {
    handles.rootNavigation?.navigate(next, undefined, { pop: true });
  } else if (source && Lib.Mentorix.getHomeRoute() === 'home_feed8') {
    handles.rootNavigation?.navigate('StepCompletion', {
      title: 'Great start!',
      fromRoot: true,
      source,
    });
  } else if (fromRoot === true) showOnly('Navigator');
  else drawAnew('Navigator');
}

/** Leaves nothing to go back to. A screen that is already alone stays as it is. */
export function showOnly(name: RootScreen) {
  const routes = handles.rootNavigation?.getState()?.routes ?? [];
  if (routes.length !== 1 || routes[0]?.name !== name) drawAnew(name);
}

/** Leaves nothing to go back to, and nothing of what the screen showed before. */
export const drawAnew = (name: RootScreen) =>
  handles.rootNavigation?.dispatch(CommonActions.reset({ index: 0, routes: [{ name }] }));
