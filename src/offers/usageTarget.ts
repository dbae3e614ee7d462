import { Lib } from '../lib/Lib';
import type { Offer } from '../lib/records/OfferModel';

/** How long an app has to be used each day. */
export const usageTarget = {
  targetSessionDuration,

  /** The time as minutes and seconds, for example "3:00". Negative times are "0". */
  targetSessionDurationString(seconds = targetSessionDuration()): string {
    if (seconds < 0) return '0';
    const restOfMinute = String(Math.floor(seconds % 60)).padStart(2, '0');
    return `${Math.floor(seconds / 60)}:${restOfMinute}`;
  },

  /** For example "Play for 3:00 minutes". */
  targetSessionDurationDisplayString(verb = 'Play'): string {
    const unit = targetSessionDuration() < 60 ? 'seconds' : 'minutes';
    return `${verb} for ${usageTarget.targetSessionDurationString()} ${unit}`;
  },
};

/** For how many days of use an offer pays. */
export const usageDays = ({ target_usage_days }: Offer) => target_usage_days ?? 3;

/** In seconds. Members who have used apps for longer are asked for more. */
function targetSessionDuration(): number {
  if (Lib.Member.isDeveloper()) return 30;
  const days = Number(Lib.Targeting.data?.usage_days);
  if (!days) return 180;
  if (days < 7) return 120;
  return days < 30 ? 180 : 240;
}
