import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';

declare module '../../lib/Trigger' {
  interface Events {
    /** The server has accepted the member's report that this activity is done. */
    [completed: `Activity.${string}.manually_completed`]: undefined;
  }
}

interface Goal {
  installedAppId?: number | null;
  /** The ID of the activity, which is also the event's name. */
  guid: string | null;
  /** The goal's ID on the server, if it differs from the activity's `guid`. */
  bonusId?: number;
}

/** Reports a goal that the installed app did not report by itself. Returns whether the server accepted it. */
export async function completeByHand({ installedAppId, guid, bonusId }: Goal): Promise<boolean> {
  const offer_bonus_id = bonusId ?? Number(guid || Number.NaN);
  if (!installedAppId || !Number.isInteger(offer_bonus_id)) return false;
  const { Install, Network } = Lib.Orbexa;
  const isAccepted = await Network.completeBonus({
    installed_app_id: installedAppId,
    offer_bonus_id,
  });
  if (!isAccepted) return false;
  Trigger.fire(`Activity.${guid ?? ''}.manually_completed`);
  // The server needs a moment to pay the points. Without the realtime connection, no event reports them.
  setTimeout(() => {
    Install.index_unthrottled();
    Lib.Member.load();
  }, 2000);
  return true;
}
