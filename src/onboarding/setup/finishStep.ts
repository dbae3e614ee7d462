import { CommonActions } from '@react-navigation/native';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { RootScreen } from './RouteSelector';

/** The props that tell how a step was opened. Links can only set them to texts, which are ignored. */
export interface StepProps {
  /** True when the step is a screen of the root stack. Otherwise it is open within the main app. */
  fromRoot?: boolean;
  /** True when the step was opened from a menu of the main app, where the member returns afterwards. */
  fromMenu?: boolean;
  navigation?: { isFocused(): boolean };
}

export interface Ending {
  /** The time in which the member sees that the answer was saved. */
  wait?: number;
  /** Replaces `wait` if the step was opened from a menu. */
  menuWait?: number;
  /** Replaces the return to the menu. */
  menuEnd?: () => void;
  /** Enables the step again a moment later, in case the member returns to it. */
  release?: () => void;
  /** The name of the step. With it, the completion screen follows when the step is the last one. */
  source?: string;
}

const releaseTime = 1000;

/** Every setup step calls this at its end: `finishStep(props, { wait: 1500 })`. */
export function finishStep(step: StepProps, ending: Ending = {}) {
  const { wait = 0, menuWait = wait, menuEnd, release, source } = ending;
  const end = () => {
    if (release) setTimeout(release, releaseTime);
    // In the main app, the member may have opened another screen meanwhile.
    if (step.fromRoot !== true && step.navigation?.isFocused() === false) return;
    if (step.fromMenu === true) (menuEnd ?? Lib.Router.back)();
    else openNextStep(step, source);
  };
  setTimeout(end, step.fromMenu === true ? menuWait : wait);
}

/** Opens the next step of the setup, or the main app. */
export function openNextStep({ fromRoot }: StepProps, source?: string) {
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
  else remountOnly('Navigator');
}

/** Makes a screen the only one in the root stack. If it already is, nothing happens. */
export function showOnly(name: RootScreen) {
  const routes = handles.rootNavigation?.getState()?.routes ?? [];
  if (routes.length !== 1 || routes[0]?.name !== name) remountOnly(name);
}

/** Makes a screen the only one in the root stack, and mounts it again. */
export const remountOnly = (name: RootScreen) =>
  handles.rootNavigation?.dispatch(CommonActions.reset({ index: 0, routes: [{ name }] }));
