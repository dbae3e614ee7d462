import { servers } from '../../../test/servers';
import { answered, type Services, startServices } from '../../../test/services';
import type { FeatureFlag, MemberRecord } from '../records/memberRecords';

let Lib: Services['Lib'];
let Store: Services['Store'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib, Store } = startServices());
});

function signIn(flags: Record<string, unknown>, member: MemberRecord = {}) {
  const feature_flags: FeatureFlag[] = Object.entries(flags).map(([name, value]) => ({
    name,
    value,
  }));
  Lib.Member.current = { id: 1, features: [], feature_flags, ...member };
}

test.each([
  [{ home_feed: 'feed8', onboarding_sub_feed: '15' }, '8.15'],
  [{ home_feed: 'feed8' }, '8.unknown'],
  [{ home_feed: true }, '1.0'],
  [{}, 'n.unknown'],
])('the flags %j assign the feed %s', (flags, expected) => {
  signIn(flags);
  expect(Lib.Mentorix.getFeedAssignment()).toBe(expected);
});

test('the feed assignment stays the same once the flags are known', () => {
  signIn({});
  Lib.Mentorix.getFeedAssignment();
  signIn({ home_feed: 'feed8', onboarding_sub_feed: '4' });
  expect(Lib.Mentorix.getFeedAssignment()).toBe('8.4');
  signIn({ home_feed: 'feed6', onboarding_sub_feed: '1' });
  expect(Lib.Mentorix.getFeedAssignment()).toBe('8.4');
});

describe('home', () => {
  const done = { home_feed: 'feed8' };

  test.each([
    ['feed 6', { home_feed: 'feed6' }, {}, false, 'home_feed6'],
    ['feed 7', { home_feed: 'feed7' }, {}, false, 'tabs'],
    ['no feed', {}, {}, false, 'home_feed6'],
    ['feed 8', { home_feed: 'feed8' }, {}, false, 'home_feed8'],
    ['feed 8 after the first steps', done, {}, true, 'onboarding_completion'],
    ['feed 8 after a redemption', done, { redemption_count: 1 }, true, 'tabs'],
    [
      'feed 8 without a prize to choose',
      { ...done, skip_onboarding_prize: true },
      {},
      true,
      'tabs',
    ],
    [
      'feed 8 with a flag that is no switch',
      { ...done, skip_onboarding_prize: 'true' },
      {},
      true,
      'onboarding_completion',
    ],
  ])('of a member with %s', (_case, flags, member, hasFinished, expected) => {
    jest.spyOn(Lib.Member, 'allOnboardingStepsComplete').mockReturnValue(hasFinished);
    jest.spyOn(Lib.Member, 'hasMetPointsThreshold').mockReturnValue(hasFinished);
    signIn(flags, member);
    expect(Lib.Mentorix.getHomeRoute()).toBe(expected);
  });

  test('knows of redemptions in other editions', () => {
    signIn({ home_feed: 'feed8' });
    Lib.Targeting.cache({ redemption_count: 2 });
    expect(Lib.Mentorix.getHomeRoute()).toBe('tabs');
  });
});

test('a changed flag is stored, and that of the tab bar is sent to the server', async () => {
  servers.answer('POST /api/v1/feature_flags/set_tab_bar', { status: 'success' });
  signIn({ tab_bar: 'visible', home_feed: 'feed7' });

  Lib.Mentorix.setFeatureFlagValue('tab_bar', 'hidden');
  await answered();

  expect(Store.get('account:member', {}).feature_flags).toEqual([
    { name: 'tab_bar', value: 'hidden' },
    { name: 'home_feed', value: 'feed7' },
  ]);
  const [call] = servers.received('POST /api/v1/feature_flags/set_tab_bar');
  expect(call?.params.visibility).toBe('hidden');
  expect(() => Lib.Mentorix.setFeatureFlagValue('unknown', 'on')).toThrow('feature_flag not found');
});

test('a malicious slug causes no other request', async () => {
  Lib.Mentorix.add('../../member/backdate');
  await answered();
  const path = '/api/v1/mentorix/features/..%2F..%2Fmember%2Fbackdate/favorites/add';
  expect(servers.received(`GET ${path}`)).toHaveLength(1);
});
