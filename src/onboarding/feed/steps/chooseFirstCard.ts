import { Lib } from '../../../lib/Lib';

const firstCard = 75028;

/** Sets a first goal for a member who has none: a $5 gift card. */
export function chooseFirstCard() {
  const { Prize } = Lib;
  if (!Prize.isChosen()) Prize.auto_choose_giftcard_by_prize_id(firstCard);
}
