import type { CheckPoints } from '../../../account/CheckPoints';
import { Lib } from '../../../lib/Lib';
import { canDeliverGear } from '../../../rewards/canDeliverGear';
import { mayOrderSticker } from '../../../rewards/redemption/orderSticker';

/** One step of a list that leads a new member to a first reward. */
export interface FeedStep {
  title?: string;
  description?: string;
  /** What the member does it with: a route that shows below the step, such as "myapps". */
  route?: string;
  /** The test that tells that it is done. */
  is_complete: keyof typeof CheckPoints;
  image?: string;
  /** Comes once, when the member gets to the step. */
  message?: string;
  /** More about it, in paragraphs. */
  details?: string;
}

/** Whether the member can choose gear. Some editions have none, and some members can't order any. */
export const hasGear = () =>
  canDeliverGear() && Lib.Feature.isAvailable('gear') && !Lib.Member.blacklisted();

export const mayHaveSticker = () => mayOrderSticker() || Lib.CheckPoints.has_ordered_sticker();

/** Nobody is asked for what they can't have. */
export function isPossible({ is_complete }: FeedStep) {
  if (is_complete === 'gear_chosen') return hasGear();
  return is_complete !== 'has_ordered_sticker' || mayHaveSticker();
}
