import type { CheckPoints } from '../../../account/CheckPoints';
import { Lib } from '../../../lib/Lib';
import { offersGear } from '../../../rewards/offersGear';
import { mayOrderSticker } from '../../../rewards/redemption/orderSticker';

/** One step in a list that leads a new member to the first reward. */
export interface FeedStep {
  title?: string;
  description?: string;
  /** The route that is shown below the step, such as "myapps". The member does the step there. */
  route?: string;
  /** The name of the test that tells whether the step is done. */
  is_complete: keyof typeof CheckPoints;
  image?: string;
  /** The name of a message that is sent once, when the member reaches the step. */
  message?: string;
  /** A longer description, in paragraphs. */
  details?: string;
}

/** Whether the member can choose gear. Some editions have none, and some members can't order any. */
export const hasGear = () => offersGear() && !Lib.Member.blacklisted();

/** The number of rewards in the first week: a sticker, a gift card and, for members who can have it, gear. */
export const firstWeekRewards = () => (hasGear() ? 3 : 2);

export const mayHaveSticker = () => mayOrderSticker() || Lib.CheckPoints.has_ordered_sticker();

/**
 * Whether the member can do the step. Steps for gear or stickers are left out if they can't have any. No other
 * reward takes the place of the gear, because these lists choose a gift card by themselves.
 */
export function isPossible({ is_complete }: FeedStep) {
  if (is_complete === 'gear_chosen') return hasGear();
  return is_complete !== 'has_ordered_sticker' || mayHaveSticker();
}
