import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { PrizeRecord } from '../../rewards/records';
import { tellUnavailable } from './GiftCardGrid';
import { fiveDollarsOf } from './useFirstCards';

/** Begins the order of a first gift card, which the member may also save for from now on. */
export function orderFirstCard(card: PrizeRecord, isGoal = false) {
  const { Prize, Redemption, Router } = Lib;
  const value = fiveDollarsOf(card);
  if (!value) {
    tellUnavailable('redemption_flow_selection_error_modal_viewed');
    return;
  }
  const prize = Prize.prize_with_variant(card, value);
  if (isGoal) Prize.choose(prize);
  Redemption.start(prize, { isFirstCard: true, whenPlaced: handles.onboarding && finish });
  Router.goto('redemption/flow');
}

/** The order that the member has begun goes on. The cards are there for who comes back from it. */
export function goOnWithFirstCard() {
  const { CheckPoints, Redemption, Router } = Lib;
  if (Redemption.processing?.discount && !CheckPoints.has_redeemed()) {
    Router.goto('redemption/flow');
  }
}

/** The member may have left the flow of first steps before the order was sent. */
function finish() {
  if (handles.onboarding) handles.onboarding.complete();
  else Lib.Router.goto('redemption/confirm');
}
