import { Lib } from '../../../lib/Lib';

const firstCard = 75028;

/** Sets a first goal for a new member who has none: a $5 gift card. */
export function chooseFirstCard() {
  const { CheckPoints, Prize } = Lib;
  if (!Prize.isChosen() && !CheckPoints.has_redeemed())
    Prize.auto_choose_giftcard_by_prize_id(firstCard);
}
