/*
 * Checks which activities `pickActivities` chooses, each written as its app and challenge type.
 * The records pass through `InstalledAppModel` first, and the case with odd bonuses relies on
 * that: a bare string has no `map` for `bonusesOf` to call.
 */
import { type Services, startServices } from '../../test/services';
import { type InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { OfferBonus } from '../lib/records/offerRecords';

let Lib: Services['Lib'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib } = startServices());
  jest.spyOn(Lib.Orbexa.Usage, 'canToday').mockReturnValue(true);
});

/**
 * Cases vary these by spreading, as in `{ ...goal, daily_cap: 2 }`, which makes the goal
 * ineligible.
 */
const goal = { bonus_type: 'goal', daily_cap: 1, title: 'goal' };
const purchase = { bonus_type: 'initial_purchase', title: 'purchase' };
const used = { campaign_type: 'ongoing_usage', ongoing_usage_unlocked: true };
const app = (bundle: string, bonuses: OfferBonus[], more: InstalledApp = {}): InstalledApp => ({
  bundle,
  has_postback: true,
  bonuses,
  ...more,
});

// The third case needs its empty app `c` only to bring the count to three. That bars the goal in
// `a`, whose use is already picked, and without a goal the purchase in `b` isn't sought.
test.each<[string, InstalledApp[], string[]]>([
  [
    'a day of use, a goal and a purchase in three apps',
    [app('a', [goal, purchase], used), app('b', [goal, purchase]), app('c', [purchase])],
    ['a app_usage', 'b goal', 'c initial_purchase'],
  ],
  [
    'a goal of the same app where there are only two',
    [app('a', [goal], used), app('b', [purchase])],
    ['a app_usage', 'a goal', 'b initial_purchase'],
  ],
  [
    'no goal of the same app where there are more, and then no purchase',
    [app('a', [goal], used), app('b', [purchase]), app('c', [])],
    ['a app_usage'],
  ],
  [
    'no goal that is done, or can be reached several times a day',
    [app('a', [{ ...goal, completed: true }]), app('b', [{ ...goal, daily_cap: 2 }])],
    [],
  ],
  [
    'from the other apps when one has no list of bonuses, or odd ones',
    [app('a', 'none' as never), app('b', [{ ...goal, bonus_type: 7 as never }, goal])],
    ['b goal'],
  ],
])('picks %s', (_case, apps, picked) => {
  const { pickActivities } = require('./activityPicks') as typeof import('./activityPicks');
  const names = pickActivities(apps.map((sent) => new InstalledAppModel(sent))).map(
    (row) => `${row.app_id} ${row.challenge_type}`,
  );
  expect(names).toEqual(picked);
});
