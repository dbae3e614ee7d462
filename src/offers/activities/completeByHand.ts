import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';

declare module '../../lib/Trigger' {
  interface Events {
    /** The server has taken the member's word that this activity is done. */
    [completed: `Activity.${string}.manually_completed`]: undefined;
  }
}

interface Goal {
  installedAppId?: number | null;
  /** The activity that asked. */
  guid: string | null;
  /** What the server knows the goal by, where that is not the activity's own identifier. */
  bonusId?: number;
}

/** Reports a goal that its app forgot to report. Answers whether the server has taken it. */
export async function completeByHand({ installedAppId, guid, bonusId }: Goal): Promise<boolean> {
  const offer_bonus_id = bonusId ?? Number(guid || Number.NaN);
  if (!installedAppId || !Number.isInteger(offer_bonus_id)) return false;
  const { Install, Network } = Lib.Orbexa;
  const isTaken = await Network.completeBonus({ installed_app_id: installedAppId, offer_bonus_id });
  if (!isTaken) return false;
  Trigger.fire(`Activity.${guid ?? ''}.manually_completed`);
  // By then the points have arrived.
  setTimeout(Install.index_unthrottled, 2000);
  return true;
}
