import { Lib } from '../../lib/Lib';
import { firstRewardDate } from './FirstReward';

const today = '06/10/2026';
const tomorrow = '06/11/2026';

test.each([
  ['who has just joined', '2026-06-10T09:00:00', 'orbexa_offers', false, tomorrow],
  ['at the first step', '2026-06-01', 'orbexa_offers', false, tomorrow],
  ['at the last step', '2026-06-01', 'app_usage', false, today],
  ['at the last step who has used an app today', '2026-06-01', 'app_usage', true, tomorrow],
])('the first reward of a member %s', (_case, created_at, type, isPaidToday, date) => {
  jest.useFakeTimers({ now: new Date('2026-06-10T12:00:00') });
  const features = [{ slug: 'onboarding_challenge', data: { type } }];
  Lib.Member.current = { id: 1, created_at, features };
  Object.assign(Lib.Orbexa.Network, { installedApps: [{ id: 5 }] });
  jest.spyOn(Lib.Orbexa.Usage, 'isPaidToday').mockReturnValue(isPaidToday);
  expect(firstRewardDate()).toBe(date);
});
