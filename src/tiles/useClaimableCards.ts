import { useState } from 'react';
import { isOlderThan } from '../lib/isOlderThan';
import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/useServerData';
import type { GiftCardRecord } from '../rewards/records';

declare module '../lib/useServerData' {
  interface ServerData {
    'gift cards ready': { ready: GiftCardRecord[]; claimed: GiftCardRecord[] };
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
  const isClaimed = !data?.ready.length;

  const claim = async () => {
    if (isClaiming) return;
    setClaiming(true);
    const accepted = await Lib.GiftCard.claim();
    if (accepted) {
      await refresh();
      Lib.Rating.setRequestGracePeriod();
    } else Lib.Modals.alert('That did not work. Please try again in a moment.', 'Not Accepted Yet');
    setClaiming(false);
  };
  return {
    cards: (isClaimed ? data?.claimed : data.ready) ?? [],
    isAwaited: !data && !hasFailed,
    isClaimed,
    isClaiming,
    claim,
  };
}

/** Both lists together, so that a card is never in both of them or in none. */
async function loadCards() {
  const [ready, claimed] = await Promise.all([Lib.GiftCard.unclaimed(), Lib.GiftCard.claimed()]);
  return ready && claimed && { ready, claimed: claimed.filter(isRecent) };
}

const isRecent = ({ redemption }: GiftCardRecord) => !isOlderThan(redemption?.fulfilled_at, 3);
