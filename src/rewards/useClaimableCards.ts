import { useState } from 'react';
import { Lib } from '../lib/Lib';
import { serverData, useServerData } from '../lib/server/useServerData';
import { isOlderThan } from '../lib/time/isOlderThan';
import { searchOrders } from './findOrder';
import type { GiftCardRecord, RedemptionRecord } from './records';

interface Cards {
  isClaimed: boolean;
  cards: GiftCardRecord[];
}

declare module '../lib/server/useServerData' {
  interface ServerData {
    'gift cards ready': Cards;
  }
}

/** The gift cards that can be claimed. If there are none: those that were claimed in the last three days. */
export function useClaimableCards() {
  const [isClaiming, setClaiming] = useState(false);
  const { data, hasFailed, refresh } = useServerData(['gift cards ready'], loadCards, {
    refreshOn: [
      'HomeRoom.focused',
      'Message.onPushReceived',
      'PhoneNumber.confirmed',
      'PhoneNumber.reverified',
      'JWT.removed',
    ],
  });

  const claim = async () => {
    if (isClaiming) return;
    setClaiming(true);
    if (await Lib.GiftCard.claim()) {
      await refresh();
      Lib.Rating.setRequestGracePeriod();
    } else Lib.Modals.alert('That did not work. Please try again in a moment.', 'Not Accepted Yet');
    setClaiming(false);
  };
  return {
    cards: data?.cards ?? [],
    isLoading: !data && !hasFailed,
    isClaimed: data?.isClaimed ?? true,
    isClaiming,
    claim,
  };
}

/**
 * The request for claimed cards returns all that the member has ever had. It is only sent when there may be new
 * ones: when an order was fulfilled lately, or when the cards that could be claimed are gone.
 */
async function loadCards(): Promise<Cards | undefined> {
  const known = serverData.getQueryData<Cards>(['gift cards ready']);
  const ready = await Lib.GiftCard.unclaimed();
  if (!ready || ready.length) return ready && { isClaimed: false, cards: ready };
  const claimed = known?.isClaimed ? known.cards : await loadClaimed(known !== undefined);
  const isShown = ({ redemption }: GiftCardRecord) => isRecent(redemption);
  return claimed && { isClaimed: true, cards: claimed.filter(isShown) };
}

const loadClaimed = async (isNew: boolean) =>
  isNew || (await mayHaveRecent()) ? Lib.GiftCard.claimed() : [];

/** Looks for an order that was fulfilled in the last three days. */
async function mayHaveRecent(): Promise<boolean> {
  const answer = await searchOrders((orders, page) => {
    if (orders.some(isRecent)) return true;
    const last = orders.at(-1);
    // An empty list may only mean that the server keeps the orders closed.
    if (!last) return page === 1;
    const isLongAgo = last.created_at && isOlderThan(last.created_at, longestWay);
    return isLongAgo ? false : undefined;
  });
  return answer === undefined || answer === true;
}

/** The most days between an order and the end of its claim: 20 until the card is ready, and 14 to claim it. */
const longestWay = 40;

const isRecent = (order?: RedemptionRecord | null) => !isOlderThan(order?.fulfilled_at, 3);
