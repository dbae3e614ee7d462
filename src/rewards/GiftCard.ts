import { isRecord } from '../lib/isRecord';
import { Lib } from '../lib/Lib';
import { type Answer, figuresOf, listOf } from '../lib/reply';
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
    const answer = await Lib.Remote.post<Claimed>(`${route}/claim.json`, player());
    return listOf(answer as Answer<GiftCardRecord[]>) ?? valuesOf(answer);
  },
};

/** The cards, also by their names or numbers. */
type Claimed = GiftCardRecord[] | Record<string, GiftCardRecord>;

function valuesOf(answer: Answer<Claimed>) {
  const cards = Object.values(figuresOf(answer) ?? {}).filter(isRecord);
  return cards.length ? cards : undefined;
}

const route = '/api/v1/giftcards';
const player = () => ({ player_id: Lib.Member.current.player_id });
