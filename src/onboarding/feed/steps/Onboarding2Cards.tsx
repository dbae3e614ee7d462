import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Theme } from '../../../account/Theme';
import { Lib } from '../../../lib/Lib';
import type { PrizeRecord } from '../../../rewards/records';
import { DidNotLoad } from '../../../ui/DidNotLoad';
import { onPage } from '../../../ui/onPage';
import { Text } from '../../../ui/Text';
import { GiftCardGrid, showUnavailable } from '../../setup/GiftCardGrid';
import { continueFirstOrder, orderFirstCard } from '../../setup/orderFirstCard';
import { fiveDollarsOf, useFirstCards } from '../../setup/useFirstCards';

/** The step in which the member chooses the gift card to save for, where there is no gear. */
export const Onboarding2Goal = () => <FirstCards onSelect={chooseGoal} />;

/** The step in which the member orders a $5 gift card. The reward that they save for stays the same. */
export function Onboarding2Redeem() {
  useEffect(continueFirstOrder, []);
  return (
    <>
      <Text style={[styles.question, { color: Theme.text() }]}>
        Which $5 gift card would you like?
      </Text>
      <FirstCards onSelect={orderFirstCard} />
    </>
  );
}

export const Onboarding2RedeemScreen = onPage(Onboarding2Redeem);

function FirstCards({ onSelect }: { onSelect: (card: PrizeRecord) => void }) {
  const { cards, refresh, isRefreshing } = useFirstCards();
  if (cards?.length === 0 && !isRefreshing) {
    return <DidNotLoad what="The gift cards" onRetry={refresh} />;
  }
  return (
    <GiftCardGrid
      cards={isRefreshing ? undefined : cards}
      onSelect={onSelect}
      emptyMessage="Unable to find any gift cards."
    />
  );
}

function chooseGoal(card: PrizeRecord) {
  const value = fiveDollarsOf(card);
  if (value) Lib.Prize.choose(Lib.Prize.prize_with_variant(card, value));
  else showUnavailable('gift_card_error_modal_viewed');
}

const styles = StyleSheet.create({
  question: {
    marginTop: 10,
    marginHorizontal: 30,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
  },
});
