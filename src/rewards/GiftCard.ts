import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import { listOf, recordOf, type ServerResponse } from '../lib/server/response';
import type { GiftCardRecord } from './records';

/** The digital gift cards from the member's orders. Each list is undefined when it doesn't load. */
export const GiftCard = {
  async unclaimed(): Promise<GiftCardRecord[] | undefined> {
    return listOf(await Lib.Remote.get<GiftCardRecord[]>(`${route}/unclaimed.json`, player()));
  },

  async claimed(): Promise<GiftCardRecord[] | undefined> {
    return listOf(await Lib.Remote.get<GiftCardRecord[]>(`${route}/claimed.json`, player()));
  },

  /** Claims all cards that are ready. Returns whether they are claimed. */
  async claim(): Promise<boolean> {
    const response = await Lib.Remote.post(`${route}/claim.json`, player());
    if (listOf(response) || hasCards(response)) return true;
    // They may be claimed even if the response was lost.
    return (await GiftCard.unclaimed())?.length === 0;
  },
};

/** The server may also send the cards as the fields of a record. */
const hasCards = (response: ServerResponse) =>
  Object.values(recordOf(response as ServerResponse<object>) ?? {}).some(isRecord);

const route = '/api/v1/giftcards';
const player = () => ({ player_id: Lib.Member.current.player_id });
