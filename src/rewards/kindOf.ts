import type { PrizeRecord, PrizeType } from './records';

/** What kind of prize it is. In the catalogue, only the template tells gear from gift cards. */
export function kindOf({ template, prize_type }: PrizeRecord): PrizeType {
  if (prize_type === 'Sweepstakes') return 'Sweepstakes';
  return template === 'gear' || prize_type === 'Gear' ? 'Gear' : 'Giftcard';
}
