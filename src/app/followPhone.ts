import { Keyboard } from 'react-native';
import { Lib } from '../lib/Lib';
import { appState } from '../platform/appState';
import { localization } from '../platform/localization';
import { screen } from '../platform/screen';
import { Dimensions } from '../ui/Dimensions';
import type { RouteName } from './navigation/RouteRegistry';
import { restart } from './restart';

/** After a game in landscape, a phone may report the size of the game for a moment. */
const settlingTime = 1000;
/** Android turns the app only if both sides of the screen are at least this long. */
const smallestTurned = 600;

/** A restart would lose what the member has there: a game, the points of its result, or a survey on a web page. */
const uninterrupted = new Set<string>([
  'trivia/game',
  'trivia/results',
  'webview',
] satisfies RouteName[]);

/**
 * The layout is made for the width at the start, and React Native keeps the time zone of the start. So the app
 * restarts when a phone was folded, when a tablet was turned, and after a journey.
 */
export function followPhone() {
  const zone = localization.timeZone();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const checkSoon = () => {
    clearTimeout(timer);
    timer = setTimeout(check, settlingTime);
  };
  const check = () => {
    const { width, height } = screen.window();
    const isOfGame = width > height && height < smallestTurned;
    const isResized = width !== Dimensions.SCREEN_WIDTH;
    const hasMoved = localization.timeZone() !== zone;
    if (appState.current() !== 'active' || isOfGame || !(isResized || hasMoved)) return;
    // A new time zone can wait until the member is back at the home.
    if (isBusy() || (!isResized && !isAtHome())) checkSoon();
    else restart();
  };
  screen.onResize(checkSoon);
  appState.onChange(checkSoon);
}

const isAtHome = () => Lib.Router.getNavStack().length === 1 && !Lib.Modals.visible();

const isBusy = () =>
  Keyboard.isVisible() ||
  // A message may cover them for a moment.
  Lib.Router.getNavStack().some(({ name }) => uninterrupted.has(name)) ||
  // Without the outcome of an order, the member may place it again.
  Lib.Redemption.isSending();
