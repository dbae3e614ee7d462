/*
 * Tests that the comeback points and the streak bonus pay once for each claim. The tiles are
 * rendered for real, a fake clock moves through waits and days, and the payments are read from the
 * requests that reached the fake server.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { Trigger } from '../../lib/Trigger';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { HomeFeedComebackPoints } from './HomeFeedComebackPoints';
import { HomeFeedUseEveryDay } from './HomeFeedUseEveryDay';

/**
 * Months count from 0, so this is 22 March in local time, matching the dates and hours expected
 * below.
 */
const noon = new Date(2026, 2, 22, 12);
const minutes = (count: number) => act(() => jest.advanceTimersByTimeAsync(count * 60_000));

/** The points that were requested from the server. */
const paid = () =>
  servers.received('POST /rewards').map(({ params }) => [params.notes, params.points]);

/** Presses twice before the next render. */
async function pressTwice(text: string) {
  // Both presses hit the same element inside one act, so the second one can't rely on a new render
  // to disable the button. The collecting function itself has to refuse it.
  const button = screen.getByText(text);
  await act(async () => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await act(answered);
}

beforeEach(() => {
  jest.useFakeTimers({ now: noon });
  Store.clear();
  // Streak claims also leave events behind, which would block the same day's bonus in the next
  // test.
  Lib.Event.tracked = {};
  servers.answer('POST /rewards', { status: 'success' });
  Lib.Member.set({ id: 1, player_id: 11, account_age: 0, xp: 0, features: [] });
});

describe('points for coming back', () => {
  test('two quick presses collect once, and the next wait continues after a restart', async () => {
    await showScreen(<HomeFeedComebackPoints />);
    await pressTwice('Collect My Points');
    expect(paid()).toEqual([['Comeback Points - level 0', 25]]);

    // Level 1 waits one minute, so half of it is left. The new mount must read the start from the
    // store.
    await minutes(0.5);
    screen.unmount();
    await showScreen(<HomeFeedComebackPoints />);
    screen.getByText('Come back in 00:30 for +50 more points');
    await pressTwice('Collect My Points');
    expect(paid()).toHaveLength(1);

    // Now 1.5 minutes have passed since the first payment, more than the wait of level 1.
    await minutes(1);
    await pressTwice('Collect My Points');
    expect(paid()).toHaveLength(2);
  });

  test('the last level repeats, with the hour in its notes', async () => {
    Store.set('easy/points/level', 7);
    // Level 7 waits 240 minutes. Started at 8:00, it ends exactly at noon, which already counts as
    // available.
    Store.set('easy/points/started_at', TimeHelper.isoWithOffset(new Date(2026, 2, 22, 8)));
    await showScreen(<HomeFeedComebackPoints />);
    await pressTwice('Collect My Points');
    // This leads to 4:01pm, which the notes cut to the hour. The level stays 7.
    await minutes(241);
    await pressTwice('Collect My Points');
    expect(paid()).toEqual([
      ['Comeback Points - level 7 @ 03/22/2026 12:00pm', 500],
      ['Comeback Points - level 7 @ 03/22/2026 4:00pm', 500],
    ]);
  });
});

describe('points for days in a row', () => {
  // Each call replaces the whole history, so earlier days of a streak must be passed again.
  const earnOn = (...days: string[]) =>
    act(async () => {
      Lib.DailyBonus.daily_points_history = Object.fromEntries(days.map((day) => [day, 100]));
      Trigger.fire('daily_points_history.updated');
    });

  test('each day pays once, even if the feed stays open after midnight', async () => {
    await showScreen(<HomeFeedUseEveryDay />);
    screen.getByText("Earn points to unlock today's bonus");
    await earnOn('2026-03-22');
    await pressTwice('Claim Bonus Points');
    screen.getByText('Come back tomorrow!');
    screen.getByText('+500');

    // The tile stays mounted while the date becomes 23 March, a day without an entry in the
    // history.
    await minutes(24 * 60);
    await act(async () => Trigger.fire('App.resume'));
    screen.getByText("Earn points to unlock today's bonus");
    await earnOn('2026-03-22', '2026-03-23');
    await pressTwice('Claim Bonus Points');
    expect(paid()).toEqual([
      ['Use Every Day 1 on 2026-03-22', 250],
      ['Use Every Day 2 on 2026-03-23', 500],
    ]);
  });

  test('a streak that starts over does not pay its first day again', async () => {
    Lib.Event.track('every_day_bonus_1');
    await showScreen(<HomeFeedUseEveryDay />);
    // The gap on 20 and 21 March makes this day 1 again, whose event has already been tracked.
    await earnOn('2026-03-19', '2026-03-22');
    screen.getByText('Come back tomorrow!');
  });
});
