import { act, screen } from '@testing-library/react-native';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { Trigger } from '../lib/Trigger';
import { daysAgo } from '../lib/time/daysAgo';
import { HomeFeedStickerPromo } from './HomeFeedStickerPromo';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Lib.CheckPoints, 'has_installed_apps').mockReturnValue(true);
});

test('the sticker can be ordered after three days with points, even if the history loads late', async () => {
  await showScreen(<HomeFeedStickerPromo />);
  expect(screen.queryByText('Order Sticker NOW!')).toBeNull();

  const days = [0, 1, 2].map((back) => [daysAgo(back), 10]);
  Lib.DailyBonus.daily_points_history = Object.fromEntries(days);
  await act(async () => Trigger.fire('daily_points_history.updated'));
  screen.getByText('Order Sticker NOW!');

  await act(async () => Trigger.fire('sticker_order_complete'));
  expect(screen.queryByText('Get a Free Sticker!')).toBeNull();
  Trigger.reset();
});

test.each([
  ['2019-07-31', 40_000, 0, false],
  ['2019-07-31', 39_999, 0, true],
  ['2019-08-01', 40_000, 1, true],
  ['2019-08-01', 40_000, 2, false],
])('since %s, with %d points and %d rewards: %s', async (since, xp, redemption_count, isShown) => {
  Lib.Member.set({ id: 1, player_created_at: since, xp, redemption_count });
  await showScreen(<HomeFeedStickerPromo />);
  expect(screen.queryByText('Get a Free Sticker!') !== null).toBe(isShown);
});
