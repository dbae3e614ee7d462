import { Lib } from '../../../lib/Lib';

const firstCard = 75028;

/** Chooses a $5 gift card as the first reward of a new member who has not chosen any. */
export function chooseFirstCard() {
  const { CheckPoints, Prize } = Lib;
  if (!Prize.isChosen() && !CheckPoints.has_redeemed())
    Prize.auto_choose_giftcard_by_prize_id(firstCard);
}
