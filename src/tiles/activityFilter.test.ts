/*
 * Runs `openActivities` and then `choose` over three made-up apps, and compares the kinds that
 * come out, in order. Usage is stubbed as done for today, so the cases also show that daily use
 * stays in the list.
 */
import { type Services, startServices } from '../../test/services';
import type { InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { OfferBonus } from '../lib/records/offerRecords';
import type { Choice } from './activityFilter';

let Lib: Services['Lib'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib } = startServices());
  // Today's use is done in every app.
  jest.spyOn(Lib.Orbexa.Usage, 'canToday').mockReturnValue(false);
});

const bonus = (bonus_type: string, points: number, more: OfferBonus = {}): OfferBonus => ({
  bonus_type,
  points,
  available: true,
  ...more,
});
/**
 * Each goal of 1000 in the first app breaks one condition: locked, hidden, unavailable or
 * completed. The third app has no `has_postback`, so its goal must not appear either.
 */
const apps = [
  {
    id: 1,
    bundle: 'a',
    has_postback: true,
    campaign_type: 'ongoing_usage',
    ongoing_usage_unlocked: true,
    daily_points: 50,
    bonuses: [
      bonus('ad_supported', 5),
      bonus('purchase', 20),
      bonus('initial_purchase', 90),
      bonus('goal', 20),
      bonus('other', 1),
      bonus('goal', 1000, { locked: true }),
      bonus('goal', 1000, { hidden: true }),
      bonus('goal', 1000, { available: false }),
      bonus('goal', 1000, { completed_at: '2026-01-01' }),
    ],
  },
  { id: 2, bundle: 'b', has_postback: true, bonuses: [bonus('goal', 70)] },
  { id: 3, bundle: 'c', bonuses: [bonus('goal', 1000)] },
] as InstalledAppModel[];

// From high to low the points are 90, 70, 50, 20, 20, 5 and 1. The purchase and the goal tie at
// 20: sorting keeps the purchase first, and reversing puts the goal first. Choosing an app drops
// `other`, which isn't among the ordered kinds.
test.each<[string, Choice, string[]]>([
  [
    'everything open, from high to low',
    { order: 'descending' },
    ['initial_purchase', 'goal', 'app_usage', 'goal', 'purchase', 'ad_supported', 'other'],
  ],
  [
    'the same from low to high',
    { order: 'ascending' },
    ['other', 'ad_supported', 'purchase', 'goal', 'app_usage', 'goal', 'initial_purchase'],
  ],
  [
    'one app, by kind',
    { appId: '1' },
    ['app_usage', 'goal', 'initial_purchase', 'purchase', 'ad_supported'],
  ],
  ['purchases, with the first one', { kind: 'purchase' }, ['purchase', 'initial_purchase']],
  ['goals of an app that has none', { kind: 'goal', appId: '3' }, []],
])('shows %s', (_case, choice, kinds) => {
  // Loaded here, after the services have started; the import above brings in only a type.
  const { choose, openActivities } =
    require('./activityFilter') as typeof import('./activityFilter');
  expect(choose(openActivities(apps), choice).map(({ kind }) => kind)).toEqual(kinds);
});
