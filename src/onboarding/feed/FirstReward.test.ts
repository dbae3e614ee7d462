import { Lib } from '../../lib/Lib';
import { firstRewardDate } from './FirstReward';

const today = '06/10/2026';
const tomorrow = '06/11/2026';
const used = (step_count: number) => [1, 2, 3].map((id) => ({ id, step_count }));

test.each([
  ['who has just joined', '2026-06-10T09:00:00', 'orbexa_offers', [], true, tomorrow],
  [
    'who joined earlier and is at the first step',
    '2026-06-01',
    'orbexa_offers',
    [],
    true,
    tomorrow,
  ],
  ['whose apps can have their second day today', '2026-06-01', 'app_usage', used(1), true, today],
  ['whose apps had their first day today', '2026-06-01', 'app_usage', used(1), false, tomorrow],
])('the first reward of a member %s', (_case, created_at, type, installedApps, earnsDay, date) => {
  jest.useFakeTimers({ now: new Date('2026-06-10T12:00:00') });
  const features = [{ slug: 'onboarding_challenge', data: { type } }];
  Lib.Member.current = { id: 1, created_at, features };
  Object.assign(Lib.Orbexa.Network, { installedApps });
  jest.spyOn(Lib.Orbexa.Usage, 'earnsDay').mockReturnValue(earnsDay);
  expect(firstRewardDate()).toBe(date);
});
