import { Keyboard } from 'react-native';
import { Lib } from '../lib/Lib';
import { appState } from '../platform/appState';
import { liveUpdate } from '../platform/liveUpdate';
import { localization } from '../platform/localization';
import { screen } from '../platform/screen';
import { followPhone } from './followPhone';

// At the start, the window of the tests is 750 wide and 1334 high.
test.each<[string, sizes: [width: number, height: number][], restarts: number]>([
  [
    'a phone was folded',
    [
      [500, 700],
      [344, 882],
    ],
    1,
  ],
  ['a tablet was turned', [[1334, 750]], 1],
  ['the keyboard has opened', [[750, 800]], 0],
  [
    'a game in landscape has ended',
    [
      [1334, 750],
      [750, 1334],
    ],
    0,
  ],
  ['a phone keeps reporting the size of a game', [[860, 412]], 0],
])('after %s, the app restarts only if its width has changed', (_case, sizes, restarts) => {
  const { resize, restart } = followWindow();
  for (const size of sizes) {
    resize(...size);
    jest.advanceTimersByTime(500);
  }
  jest.advanceTimersByTime(5000);
  expect(restart).toHaveBeenCalledTimes(restarts);
});

test('the app restarts only after the member has stopped typing, has collected the points of a game, and knows the outcome of an order', () => {
  const { resize, restart } = followWindow();
  const keyboard = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  resize(344, 882);
  jest.advanceTimersByTime(60_000);
  keyboard.mockReturnValue(false);
  const covered = [{ name: 'tabs' }, { name: 'trivia/results' }, { name: 'message/default' }];
  const stack = jest.spyOn(Lib.Router, 'getNavStack').mockReturnValue(covered);
  jest.advanceTimersByTime(60_000);
  const order = jest.spyOn(Lib.Redemption, 'isSending').mockReturnValue(true);
  stack.mockRestore();
  jest.advanceTimersByTime(60_000);
  expect(restart).not.toHaveBeenCalled();
  order.mockReturnValue(false);
  jest.advanceTimersByTime(1000);
  expect(restart).toHaveBeenCalledTimes(1);
});

test('after a journey, the app restarts in the new time zone once the member is at the home', () => {
  const zone = jest.spyOn(localization, 'timeZone');
  const { resize, restart } = followWindow();
  zone.mockReturnValue('Pacific/Auckland');
  const stack = jest.spyOn(Lib.Router, 'getNavStack');
  stack.mockReturnValue([{ name: 'tabs' }, { name: 'redemption/form' }]);
  resize(750, 1334);
  jest.advanceTimersByTime(5000);
  expect(restart).not.toHaveBeenCalled();
  const modal = jest.spyOn(Lib.Modals, 'visible').mockReturnValue(true);
  stack.mockReturnValue([{ name: 'tabs' }]);
  jest.advanceTimersByTime(5000);
  expect(restart).not.toHaveBeenCalled();
  modal.mockReturnValue(false);
  jest.advanceTimersByTime(1000);
  expect(restart).toHaveBeenCalledTimes(1);
  for (const mock of [zone, stack, modal]) mock.mockRestore();
});

function followWindow() {
  jest.useFakeTimers();
  jest.spyOn(appState, 'current').mockReturnValue('active');
  const restart = jest.spyOn(liveUpdate, 'restart').mockClear().mockResolvedValue();
  const onResize = jest.spyOn(screen, 'onResize').mockClear().mockReturnValue();
  const window = jest.spyOn(screen, 'window');
  followPhone();
  const resize = (width: number, height: number) => {
    window.mockReturnValue({ width, height });
    onResize.mock.calls[0]?.[0]();
  };
  return { resize, restart };
}
