/*
 * Shows the gift cards for a first order and passes the chosen one to orderFirstCard when the
 * member continues. The cards come from useFirstCards, the grid reports a press through
 * setPressed, and the footer's button uses the resulting selection. An order begun earlier is
 * taken up again at mount.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import type { PrizeRecord } from '../../rewards/records';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { GiftCardGrid } from './GiftCardGrid';
import { continueFirstOrder, orderFirstCard } from './orderFirstCard';
import { SetupStep } from './SetupStep';
import { useFirstCards } from './useFirstCards';

/** Lets the member order the first gift card. Points that they lack are added as a discount. */
export function OnboardingGiftCardSelection() {
  const { cards, refresh, isRefreshing } = useFirstCards();
  const [pressed, setPressed] = useState<PrizeRecord>();
  // Derived at each render, so the first card is selected as soon as the cards arrive, and a
  // pressed card takes precedence from then on. With neither it is undefined, and the footer's
  // button does nothing.
  const selected = pressed ?? cards?.[0];

  // The empty list limits this to the mount. Without it, the render after each newly pressed card
  // would run it again.
  useEffect(continueFirstOrder, []);

  return (
    <SetupStep
      onRefresh={refresh}
      isRefreshing={isRefreshing}
      testID="OnboardingGiftCardSelection"
      footer={
        <AwesomeButton
          text="Save & Continue"
          onPress={() => selected && orderFirstCard(selected, true)}
        />
      }
    >
      <Text
        role="heading"
        style={[styles.title, { color: Theme.isDefault() ? Colors.getGold() : Theme.text() }]}
      >
        Which digital $5 gift card do you want to receive?
      </Text>
      <GiftCardGrid
        cards={cards}
        selected={selected}
        onSelect={setPressed}
        emptyMessage="Unable to find any gift cards."
      />
    </SetupStep>
  );
}

const styles = StyleSheet.create({
  title: {
    width: Dimensions.SCREEN_WIDTH - 60,
    marginTop: 25,
    fontSize: 24,
    fontWeight: 'bold',
    lineHeight: 30,
    textAlign: 'center',
  },
});
