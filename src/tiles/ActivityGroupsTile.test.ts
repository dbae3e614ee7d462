import type { ChallengeGroup } from '../lib/records/offerRecords';
import { groupTexts } from './ActivityGroupsTile';

const hour = 3_600_000;
const past = new Date(Date.now() - hour).toISOString();
const future = new Date(Date.now() + hour).toISOString();
const points = { total_group_points: 1500 };

test.each<
  [string, ChallengeGroup, title: RegExp, clock: string | undefined, reward: string | undefined]
>([
  ['runs', { ...points, expires_at: future }, /faster/, undefined, ' 1,500 bonus points!'],
  ['never ends', {}, /faster/, '00:00', ' 0 bonus points!'],
  ['is over', { ...points, expires_at: past }, /Time's up/, '00:00', undefined],
  [
    'was paid before it was over',
    { ...points, expires_at: past, reward_status: 'granted' },
    /Well done/,
    '+1,500',
    ' 1,500 bonus points!',
  ],
])('a group that %s', (_case, group, title, clock, reward) => {
  const texts = groupTexts(group);
  expect(texts.title).toMatch(title);
  expect(texts.clock).toBe(clock);
  expect(texts.reward).toBe(reward);
  expect(groupTexts({ ...group, player_message: 'Soon' })).toMatchObject({
    title: texts.title,
    line: 'Soon',
  });
});
