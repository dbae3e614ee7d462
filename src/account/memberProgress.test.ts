import { answered, replaceServices, type Services, startServices } from '../../test/services';
import type { MemberRecord } from '../lib/records/memberRecords';

let Lib: Services['Lib'];
let Trigger: Services['Trigger'];

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-06-15T12:00:00Z') });
  ({ Lib, Trigger } = startServices({ program_id: 'gleam-play', name: 'Gleam Play' }));
});

const member = (fields: MemberRecord) => {
  Lib.Member.current = { id: 1, gender: 'female', birth_year: 1990, ...fields };
};
const flags = (values: Record<string, unknown>) => ({
  feature_flags: Object.entries(values).map(([name, value]) => ({ name, value })),
});
const onboards = { home_feed: 'feed8', skip_onboarding_prize: false };

test.each<[string, MemberRecord, settingUp: boolean, onboarding: boolean]>([
  ['a new member', { gender: null, birth_year: null }, true, true],
  ['a member without an age', { birth_year: null }, true, true],
  ['a member with all answers and no flags', {}, false, false],
  ['a member who saves for the first prize', flags(onboards), false, true],
  ['a member who has redeemed', { ...flags(onboards), redemption_count: 1 }, false, false],
  [
    'a member who has skipped the first prize',
    flags({ ...onboards, skip_onboarding_prize: true }),
    false,
    false,
  ],
  [
    'a member with the old home feed',
    { ...flags({ home_feed: 'feed6' }), gender: null },
    true,
    false,
  ],
])('the progress of %s', (_who, fields, settingUp, onboarding) => {
  member(fields);
  expect([Lib.Member.isSettingUp(), Lib.Member.isOnboarding()]).toEqual([settingUp, onboarding]);
});

test('the points of the day start from 0 at midnight', async () => {
  member({ player_id: 11, daily_points: 5000 });
  expect(Lib.Member.percentToday()).toBe(100);
  jest.setSystemTime(new Date('2026-06-16T12:00:00Z'));
  Trigger.fire('App.mounted');
  await answered();
  expect(Lib.Member.percentToday()).toBe(0);
});

test('a universal edition asks for the team first', () => {
  Lib.Program.current.slug = 'gridiron-universal';
  member({});
  expect(Lib.Member.isSettingUp()).toBe(true);
  member({ sports_team: 'nfl-new-york-jets' });
  expect(Lib.Member.isSettingUp()).toBe(false);
});

test.each([
  [[], -1, false, false],
  [['open'], 1, true, false],
  [['completed', 'open', 'open'], 2, false, false],
  [['completed', 'completed', 'open'], 3, true, false],
  [['completed', 'completed'], -1, false, true],
])('steps %j: step %i is open', (statuses, open, isFinal, allComplete) => {
  const data = statuses.map((status) => ({ status }));
  member({ features: [{ slug: 'onboarding_steps', data }] });
  expect(Lib.Member.currentOnboardingStep()).toBe(open);
  expect(Lib.Member.isOnFinalStep()).toBe(isFinal);
  expect(Lib.Member.allOnboardingStepsComplete()).toBe(allComplete);
});

describe('checkpoints', () => {
  test.each<[string, MemberRecord, apps: number, boolean, string]>([
    ['no app yet', {}, 0, false, 'first_game'],
    ['in the first week', { account_age: 7 }, 1, false, 'gift_card_promo'],
    ['after the first week', { account_age: 8 }, 1, true, 'new_apps'],
    ['with nearly enough experience', { xp: 44_999 }, 1, false, 'gift_card_promo'],
    ['with enough experience', { xp: 45_000 }, 1, true, 'new_apps'],
    ['after a prize', { redemption_count: 1 }, 1, true, 'new_apps'],
  ])('%s', (_case, fields, apps, phase2, tile) => {
    member(fields);
    const installedApps = Array.from({ length: apps }, () => ({ step_count: 2 }));
    replaceServices({ Orbexa: { Network: { installedApps, hasLists: true } } });
    expect(Lib.CheckPoints.check('phase2Enabled')).toBe(phase2);
    expect(Lib.CheckPoints.orbexaTileStep()).toBe(tile);
    expect(Lib.CheckPoints.check('has_used_2_apps')).toBe(false);
  });

  test('an unknown test counts as not passed', () => {
    expect(Lib.CheckPoints.check('has_flown')).toBeFalsy();
  });
});
