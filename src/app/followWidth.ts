import { Keyboard } from 'react-native';
import { Lib } from '../lib/Lib';
import { appState } from '../platform/appState';
import { screen } from '../platform/screen';
import { Dimensions } from '../ui/Dimensions';
import type { RouteName } from './navigation/RouteRegistry';
import { restart } from './restart';

/** After a game in landscape, a phone may report the size of the game for a moment. */
const settlingTime = 1000;
/** Android turns the app only if both sides of the screen are at least this long. */
const smallestTurned = 600;

/** A restart would end what the member does there: a game against the clock, or a survey on a web page. */
const uninterrupted = new Set<string>(['trivia/game', 'webview'] satisfies RouteName[]);

/**
 * The layout is made for the width at the start. So the app restarts when a phone was folded, or when a tablet
 * was turned.
 */
export function followWidth() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const checkSoon = () => {
    clearTimeout(timer);
    timer = setTimeout(check, settlingTime);
  };
  const check = () => {
    const { width, height } = screen.window();
    const isOfGame = width > height && height < smallestTurned;
    if (appState.current() !== 'active' || isOfGame || width === Dimensions.SCREEN_WIDTH) return;
    if (isBusy()) checkSoon();
    else restart();
  };
  screen.onResize(checkSoon);
  appState.onChange(checkSoon);
}

const isBusy = () =>
  Keyboard.isVisible() ||
  uninterrupted.has(Lib.Router.getCurrentRoute()) ||
  // Without the outcome of an order, the member may place it again.
  Lib.Redemption.isSending();
