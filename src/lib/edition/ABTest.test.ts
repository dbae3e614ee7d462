import { Lib } from '../Lib';
import { Store } from '../Store';
import { Util } from '../Util';
import { ABTest } from './ABTest';

const variants = [
  { weight: 0, value: 'never' },
  { weight: 1, value: 'A' },
  { weight: 3, value: 'B' },
] as const;

beforeEach(() => {
  Store.clear();
  Lib.Event.tracked = {};
  Lib.Targeting.data = undefined;
});

const run = () => ABTest.run('welcome', variants);

test('each variant gets its share of members, and each member keeps the same variant', () => {
  const drawn = [0, 1, 2, 3].map((ticket) => {
    Store.clear();
    jest.spyOn(Util, 'rand').mockReturnValueOnce(ticket);
    return [run(), run()].join();
  });
  expect(drawn).toEqual(['A,A', 'B,B', 'B,B', 'B,B']);
});

test('the variant is reported once, and found again after a reinstall', () => {
  const track = jest.spyOn(Lib.Event, 'track');
  jest.spyOn(Util, 'rand').mockReturnValueOnce(0);
  run();
  run();
  expect(track.mock.calls).toEqual([['test_welcome'], ['test_welcome_A']]);

  Store.clear();
  Lib.Targeting.cache({ events: { test_welcome_B: { count: 1 } } });
  expect(run()).toBe('B');
  expect(track).toHaveBeenCalledTimes(2);
});
