import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';
import { Store } from '../lib/Store';
import { isAcknowledged, recordWith } from '../lib/server/response';
import { Trigger } from '../lib/Trigger';
import { forgetOldDays } from '../lib/time/forgetOldDays';
import { TimeHelper } from '../lib/time/TimeHelper';
import { isForPrize } from './findOrder';
import type { PrizeRecord } from './records';

type EntryKey = `redeemed-daily-${string}`;

declare module '../lib/Store' {
  interface StoredValues {
    [day: EntryKey]: {
      redeemed?: boolean;
      program?: string;
      prize_image?: string;
      prize_name?: string;
    };
  }
}

declare module '../lib/Trigger' {
  interface Events {
    /** The request for today's prize has ended, even if it failed. */
    'Prize.gotDaily': undefined;
  }
}

const today = (): EntryKey => `redeemed-daily-${TimeHelper.date()}`;
forgetOldDays(/^redeemed-daily-(?<month>\d\d)\/(?<day>\d\d)\/(?<year>\d{4})$/);

/** The daily giveaway among members who have earned enough points that day. It is part of `Prize`. */
export const dailyPrize = {
  daily: null as PrizeRecord | null,

  /** Loads today's prize. Returns an empty record when there is none; undefined when the request fails. */
  async get_daily(): Promise<PrizeRecord | undefined> {
    const response = await Lib.Remote.get<PrizeRecord>('/programs/:program_id/prizes/daily.json');
    const prize = recordWith(response, 'image');
    const isKnown = isAcknowledged(response);
    if (isKnown) {
      Lib.Prize.daily = prize ?? null;
      if (!prize) Lib.Guide.removeStep('Training Camp', 'Enter daily giveaway');
    }
    Trigger.fire('Prize.gotDaily');
    return prize ?? (isKnown ? {} : undefined);
  },

  has_redeemed_daily: (): boolean => Store.get(today(), {}).redeemed === true,

  can_redeem_daily(): boolean {
    const { daily } = Lib.Prize;
    return (
      daily !== null &&
      pointsToday() > 0 &&
      pointsToday() >= toPoints(daily.award_daily_points) &&
      !dailyPrize.has_redeemed_daily()
    );
  },

  /** Enters today's drawing. Returns whether the member takes part. */
  async redeem_daily(): Promise<boolean> {
    const { daily } = Lib.Prize;
    if (!daily || !dailyPrize.can_redeem_daily()) return false;
    // The response to an earlier entry may have been lost.
    const wasIn = await isEntered(daily);
    const isIn = wasIn || (await Lib.Redemption.enter({ ...daily, points: 0, earn_points: 0 }));
    if (!isIn) return false;
    if (wasIn) Lib.Modals.alert("You've been entered!", 'Entry Complete');
    Store.set(today(), {
      redeemed: true,
      program: Lib.Program.current.app_name,
      prize_image: Lib.Prize.image(daily, 'large'),
      prize_name: daily.name,
    });
    Lib.Event.track('entered_daily');
    return true;
  },
};

const pointsToday = () => toPoints(Lib.Member.current.daily_points);

async function isEntered({ id }: PrizeRecord): Promise<boolean> {
  const drawing = { id, prize_type: 'Sweepstakes' } as const;
  const isToday = (time = '') => TimeHelper.date(new Date(time)) === TimeHelper.date();
  const orders = (await Lib.Redemption.index()) ?? [];
  return orders.some(
    (order) => isForPrize(order, drawing) && !toPoints(order.points) && isToday(order.created_at),
  );
}
