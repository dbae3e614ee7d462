import { useEffect } from 'react';
import { onPage } from '../../../ui/onPage';
import { GiftCardGrid } from '../../setup/GiftCardGrid';
import { goOnWithFirstCard, orderFirstCard } from '../../setup/orderFirstCard';
import { useFirstCards } from '../../setup/useFirstCards';

/** The step in which the member takes a $5 gift card. The goal that they save for stays. */
export function Onboarding2Redeem() {
  const { cards } = useFirstCards();
  useEffect(goOnWithFirstCard, []);
  return (
    <GiftCardGrid
      cards={cards}
      onSelect={orderFirstCard}
      emptyMessage="Unable to find any gift cards."
    />
  );
}

export const Onboarding2RedeemScreen = onPage(Onboarding2Redeem);
