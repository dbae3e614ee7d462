import { canDeliverGear } from './canDeliverGear';
import { kindOf } from './kindOf';
import type { PrizeRecord } from './records';

/** Whether members can order a prize now. Drawings are entered instead, on their own screen. */
export function isOrderable(prize: PrizeRecord): boolean {
  const kind = kindOf(prize);
  if (!prize.id || kind === 'Sweepstakes') return false;
  return kind !== 'Gear' || canDeliverGear();
}
