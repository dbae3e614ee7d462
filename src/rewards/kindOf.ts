import type { PrizeRecord, PrizeType } from './records';

/**
 * What kind of prize it is. The records of the catalogue have no type, and choices that older versions of the
 * app have stored always say "Giftcard". There, only the template tells gear from gift cards.
 */
export function kindOf({ template, prize_type }: PrizeRecord): PrizeType {
  if (prize_type === 'Sweepstakes') return 'Sweepstakes';
  return template === 'gear' || prize_type === 'Gear' ? 'Gear' : 'Giftcard';
}
