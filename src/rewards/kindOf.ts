import type { PrizeRecord, PrizeType } from './records';

/** What a prize is. Of a choice that an older version has stored only the template tells. */
export function kindOf({ template, prize_type }: PrizeRecord): PrizeType | undefined {
  if (template === 'gear') return 'Gear';
  return template === 'sweepstakes' ? 'Sweepstakes' : prize_type;
}
