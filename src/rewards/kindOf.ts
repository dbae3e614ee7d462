import type { PrizeRecord, PrizeType } from './records';

/** What a prize is. Of a chosen one only the template tells: its type always says "Giftcard". */
export function kindOf({ template, prize_type }: PrizeRecord): PrizeType | undefined {
  if (template === 'gear') return 'Gear';
  return template === 'sweepstakes' ? 'Sweepstakes' : prize_type;
}
