import { useState } from 'react';
import { isOlderThan } from '../lib/isOlderThan';
import { Lib } from '../lib/Lib';
import { serverData, useServerData } from '../lib/useServerData';
import type { GiftCardRecord } from '../rewards/records';

interface Cards {
  isClaimed: boolean;
  cards: GiftCardRecord[];
}

declare module '../lib/useServerData' {
  interface ServerData {
    'gift cards ready': Cards;
  }
}

/** The gift cards that are ready, and after the claim the same ones with their codes, for three days. */
export function useClaimableCards() {
  const [isClaiming, setClaiming] = useState(false);
  const { data, hasFailed, refresh } = useServerData(['gift cards ready'], loadCards, {
    renewOn: [
      'App.resume',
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
    isAwaited: !data && !hasFailed,
    isClaimed: data?.isClaimed ?? true,
    isClaiming,
    claim,
  };
}

/**
 * The claimed ones come with all that the member has ever had, so they are asked for only when there
 * may be new ones: at first, and when those that were ready are so no more.
 */
async function loadCards(): Promise<Cards | undefined> {
  const known = serverData.getQueryData<Cards>(['gift cards ready']);
  const ready = await Lib.GiftCard.unclaimed();
  if (!ready || ready.length) return ready && { isClaimed: false, cards: ready };
  const claimed = known?.isClaimed ? known.cards : await Lib.GiftCard.claimed();
  return claimed && { isClaimed: true, cards: claimed.filter(isRecent) };
}

const isRecent = ({ redemption }: GiftCardRecord) => !isOlderThan(redemption?.fulfilled_at, 3);
