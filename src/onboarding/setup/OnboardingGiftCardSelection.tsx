import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/points';
import type { PrizeRecord } from '../../rewards/records';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { GiftCardGrid, tellUnavailable } from './GiftCardGrid';
import { SetupStep } from './SetupStep';
import { fiveDollarsOf, useFirstCards } from './useFirstCards';

/** Where members pick their first gift card, and order it at once. The app adds what they lack. */
export function OnboardingGiftCardSelection() {
  const { cards, refresh, isRefreshing } = useFirstCards();
  const [pressed, setPressed] = useState<PrizeRecord>();
  const body = useRef<ScrollView>(null);
  const selected = pressed ?? cards?.[0];

  // The order that the member has begun goes on. The cards are there for who comes back from it.
  useEffect(() => {
    const { CheckPoints, Redemption, Router } = Lib;
    if (Redemption.processing?.discount && !CheckPoints.has_redeemed()) {
      Router.goto('redemption/flow');
    }
  }, []);

  const select = (card: PrizeRecord) => {
    setPressed(card);
    setTimeout(() => body.current?.scrollToEnd(), 100);
  };

  return (
    <SetupStep
      ref={body}
      onRefresh={refresh}
      isRefreshing={isRefreshing}
      testID="OnboardingGiftCardSelection"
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
        onSelect={select}
        emptyMessage="Unable to find any gift cards."
      />
      <AwesomeButton text="Save & Continue" onPress={() => selected && order(selected)} />
    </SetupStep>
  );
}

function order(card: PrizeRecord) {
  const { Prize, Redemption, Router } = Lib;
  const value = fiveDollarsOf(card);
  if (!value) {
    tellUnavailable('redemption_flow_selection_error_modal_viewed');
    return;
  }
  const prize = Prize.prize_with_variant(card, value);
  Prize.choose(prize);
  const { onboarding } = handles;
  Redemption.start(prize, discountOn(prize), onboarding && (() => onboarding.complete()));
  Router.goto('redemption/flow');
}

/** Only the first card costs no more than the member has. */
function discountOn(prize: PrizeRecord) {
  const discount = Lib.Prize.discounted_points(prize) - toPoints(Lib.Member.current.points);
  if (discount <= 0 || Lib.CheckPoints.has_redeemed()) return undefined;
  return { discount, discount_notes: 'Onboarding Gift Card after 5 installs' };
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
