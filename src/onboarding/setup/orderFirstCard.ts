import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { PrizeRecord } from '../../rewards/records';
import { showUnavailable } from './GiftCardGrid';
import { fiveDollarsOf } from './useFirstCards';

/** Starts the order of the first gift card. With `isGoal`, it also becomes the reward to save for. */
export function orderFirstCard(card: PrizeRecord, isGoal = false) {
  const { Prize, Redemption, Router } = Lib;
  const value = fiveDollarsOf(card);
  if (!value) {
    showUnavailable('redemption_flow_selection_error_modal_viewed');
    return;
  }
  const prize = Prize.prize_with_variant(card, value);
  if (isGoal) Prize.choose(prize);
  Redemption.start(prize, { isFirstCard: true, whenPlaced: handles.onboarding && finish });
  Router.goto('redemption/flow');
}

/** Continues an order that was already started. Returning from it shows the gift cards. */
export function continueFirstOrder() {
  const { CheckPoints, Redemption, Router } = Lib;
  if (Redemption.processing?.discount && !CheckPoints.has_redeemed()) {
    Router.goto('redemption/flow');
  }
}

/** The member may have left the onboarding flow before the order was placed. */
function finish() {
  if (handles.onboarding) handles.onboarding.complete();
  else Lib.Router.goto('redemption/confirm');
}
