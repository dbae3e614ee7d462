import { TimeHelper } from '../lib/time/TimeHelper';

/** Returns "Sunday, Sep 8 @ 1:05pm", or undefined if the time is unknown. */
export function gameTime(start?: string | null) {
  const date = new Date(start ?? '');
  return Number.isNaN(date.getTime()) ? undefined : TimeHelper.game_time(date);
}
