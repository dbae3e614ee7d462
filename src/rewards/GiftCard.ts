import { Lib } from '../lib/Lib';
import { listOf } from '../lib/reply';
import type { GiftCardRecord } from './records';

/** The digital cards that came of the member's orders. Without a good answer there is nothing. */
export const GiftCard = {
  async unclaimed(): Promise<GiftCardRecord[] | undefined> {
    return listOf(await Lib.Remote.get<GiftCardRecord[]>(`${route}/unclaimed.json`, player()));
  },

  async claimed(): Promise<GiftCardRecord[] | undefined> {
    return listOf(await Lib.Remote.get<GiftCardRecord[]>(`${route}/claimed.json`, player()));
  },

  /** Claims all cards that are ready, and answers with them. */
  async claim(): Promise<GiftCardRecord[] | undefined> {
    return listOf(await Lib.Remote.post<GiftCardRecord[]>(`${route}/claim.json`, player()));
  },
};

const route = '/api/v1/giftcards';
const player = () => ({ player_id: Lib.Member.current.player_id });
