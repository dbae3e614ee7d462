import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Theme } from '../../../account/Theme';
import { DidNotLoad } from '../../../ui/DidNotLoad';
import { onPage } from '../../../ui/onPage';
import { Text } from '../../../ui/Text';
import { GiftCardGrid } from '../../setup/GiftCardGrid';
import { goOnWithFirstCard, orderFirstCard } from '../../setup/orderFirstCard';
import { useFirstCards } from '../../setup/useFirstCards';

/** The step in which the member orders a $5 gift card. The reward that they save for stays the same. */
export function Onboarding2Redeem() {
  const { cards, refresh, isRefreshing } = useFirstCards();
  useEffect(goOnWithFirstCard, []);
  return (
    <>
      <Text style={[styles.question, { color: Theme.text() }]}>
        Which $5 gift card would you like?
      </Text>
      {cards?.length === 0 && !isRefreshing ? (
        <DidNotLoad what="The gift cards" onRetry={refresh} />
      ) : (
        <GiftCardGrid
          cards={isRefreshing ? undefined : cards}
          onSelect={orderFirstCard}
          emptyMessage="Unable to find any gift cards."
        />
      )}
    </>
  );
}

export const Onboarding2RedeemScreen = onPage(Onboarding2Redeem);

const styles = StyleSheet.create({
  question: {
    marginTop: 10,
    marginHorizontal: 30,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
  },
});
