import { Lib } from '../../lib/Lib';
import { listOf } from '../../lib/server/response';
import { useServerData } from '../../lib/server/useServerData';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { decodeHtml } from '../../ui/decodeHtml';
import type { PrizeImage } from '../records';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    winners: Winner[];
    'recent redemptions': Winner[];
  }
}

/** A member who has won or redeemed a prize lately. */
export interface Winner {
  name?: string;
  created_at?: string;
  prize?: { name?: string; title?: string; short_name?: string; image?: PrizeImage } | null;
}

/** Loads the recent winners, newest first. */
export const useWinners = () => useServerData(['winners'], () => load('winners'));

/** Loads the members who have redeemed a reward lately. */
export const useRecentRedemptions = () => useServerData(['recent redemptions'], loadRedemptions);

async function loadRedemptions() {
  const redemptions = await load('redemptions.json');
  // The training camp must not ask for a fist bump if there is nobody to bump.
  if (redemptions?.length === 0) Lib.Guide.removeStep('Training Camp', 'Fist Bump Someone');
  return redemptions;
}

async function load(list: string): Promise<Winner[] | undefined> {
  const response = await Lib.Remote.get<Winner[]>(`/programs/:program_id/tiles/${list}`);
  return listOf(response);
}

/** Text such as "won a $5 Visa Card on 03/21/2026". The server records a win on the day after. */
export function winOf({ created_at, prize }: Winner): string {
  const day = TimeHelper.add(new Date(created_at ?? ''), -1, 'days');
  const date = Number.isNaN(day.getTime()) ? '' : ` on ${TimeHelper.date(day)}`;
  return `won a ${decodeHtml(prize?.short_name || prize?.name || 'prize')}${date}`;
}

/** Opens the catalogue at the kind of prize that was won. */
export function openPrizesLike({ prize }: Winner, source: string) {
  const isGear = typeof prize?.name === 'string' && !/Gift|Card/.test(prize.name);
  const page = isGear && Lib.Feature.isAvailable('gear') ? 'GEAR' : 'GIFT CARDS';
  Lib.Router.goto('prizes', { source, page });
}
