import { TimeHelper } from '../lib/time/TimeHelper';

/** "Sunday, Sep 8 @ 1:05pm"; nothing for a time that is not known. */
export function gameTime(start?: string | null) {
  const date = new Date(start ?? '');
  return Number.isNaN(date.getTime()) ? undefined : TimeHelper.game_time(date);
}
