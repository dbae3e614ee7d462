import { Lib } from '../../../lib/Lib';

const firstCard = 75028;

/** Sets a first goal for a member who has none: a $5 gift card. */
export function chooseFirstCard() {
  const { Member, Prize } = Lib;
  // The prize of the record may still be on its way.
  if (Prize.chosen().id || Member.current.prize_id) return;
  Prize.auto_choose_giftcard_by_prize_id(firstCard);
}
