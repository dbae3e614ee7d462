import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import { listOf, recordOf, type ServerResponse } from '../lib/server/response';
import type { GiftCardRecord } from './records';

/** The digital cards that came of the member's orders. Without a good answer there is nothing. */
export const GiftCard = {
  async unclaimed(): Promise<GiftCardRecord[] | undefined> {
    return listOf(await Lib.Remote.get<GiftCardRecord[]>(`${route}/unclaimed.json`, player()));
  },

  async claimed(): Promise<GiftCardRecord[] | undefined> {
    return listOf(await Lib.Remote.get<GiftCardRecord[]>(`${route}/claimed.json`, player()));
  },

  /** Claims all cards that are ready. Answers whether the member has them. */
  async claim(): Promise<boolean> {
    const response = await Lib.Remote.post(`${route}/claim.json`, player());
    if (listOf(response) || hasCards(response)) return true;
    // They may be claimed, and only the answer was lost.
    return (await GiftCard.unclaimed())?.length === 0;
  },
};

/** They also come by their names or numbers. */
const hasCards = (response: ServerResponse) =>
  Object.values(recordOf(response as ServerResponse<object>) ?? {}).some(isRecord);

const route = '/api/v1/giftcards';
const player = () => ({ player_id: Lib.Member.current.player_id });
