import { textOf } from '../lib/records/textOf';
import { TimeHelper } from '../lib/time/TimeHelper';
import type { RewardRecord } from './Reward';

/** When a reward was earned. Its date is often only a day, which is one on this phone. */
export function earnedAt({ date, created_at }: RewardRecord): Date {
  const time = textOf(date || created_at);
  return /^[\d-]+$/.test(time) ? TimeHelper.dayOf(time) : new Date(time);
}
