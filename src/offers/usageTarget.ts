import { Lib } from '../lib/Lib';

/** How long an app has to be used for a day to count. */
export const usageTarget = {
  targetSessionDuration,

  /** "3:00"; "0" below zero. */
  targetSessionDurationString(seconds = targetSessionDuration()): string {
    if (seconds < 0) return '0';
    const rest = String(Math.floor(seconds % 60)).padStart(2, '0');
    return `${Math.floor(seconds / 60)}:${rest}`;
  },

  /** "Play for 3:00 minutes" */
  targetSessionDurationDisplayString(verb = 'Play'): string {
    const unit = targetSessionDuration() < 60 ? 'seconds' : 'minutes';
    return `${verb} for ${usageTarget.targetSessionDurationString()} ${unit}`;
  },
};

/** Seconds. Who has used apps for longer is asked for more. */
function targetSessionDuration(): number {
  if (Lib.Member.isDeveloper()) return 30;
  const days = Number(Lib.Targeting.data?.usage_days);
  if (!days) return 180;
  if (days < 7) return 120;
  return days < 30 ? 180 : 240;
}
