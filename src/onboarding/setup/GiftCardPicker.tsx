import { useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { useViewed } from '../../lib/tracking/useViewed';
import type { PrizeRecord } from '../../rewards/records';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Text } from '../../ui/Text';
import { finishStep, type StepProps } from './finishStep';
import { GiftCardGrid, showUnavailable } from './GiftCardGrid';
import { SetupStep } from './SetupStep';
import { fiveDollarsOf, useFirstCards } from './useFirstCards';

/** The setup step in which the member picks a gift card to save for. */
export function GiftCardPicker(props: StepProps) {
  const { cards, refresh, isRefreshing } = useFirstCards();
  const [selected, setSelected] = useState<PrizeRecord>();
  const [isLeaving, setLeaving] = useState(false);
  /** True when a developer looks at the page without cards. */
  const [isHidingCards, setHidingCards] = useState(false);
  useViewed('gift_card_selection_impression');

  const shown = isHidingCards ? [] : cards;
  const canContinue = selected !== undefined || shown?.length === 0;

  const select = (card: PrizeRecord) => {
    if (!fiveDollarsOf(card)) {
      showUnavailable('gift_card_error_modal_viewed');
      return;
    }
    setSelected(card);
    if (!selected) {
      Lib.Event.track('onboarding_gift_card_selected');
      Lib.SetupBonus.earn('onboarding_prize_selected');
    }
  };
  const next = () => {
    setLeaving(true);
    if (selected) {
      Lib.Prize.choose(Lib.Prize.prize_with_variant(selected, fiveDollarsOf(selected)));
    } else Lib.Event.track('gift_card_selection_skipped');
    finishStep(props, {
      wait: selected ? 1500 : 10,
      menuWait: 0,
      source: 'gift_card_picker',
      release: () => setLeaving(false),
    });
  };
  const hideCards = (isHidden: boolean) => {
    setHidingCards(isHidden);
    setSelected(undefined);
  };

  return (
    <SetupStep
      title="GET REWARDED!"
      onRefresh={refresh}
      isRefreshing={isRefreshing}
      testID="GiftCardPicker"
      footer={
        <AwesomeButton
          text={isLeaving ? 'Saving' : 'Next'}
          loading={isLeaving}
          disabled={!canContinue || isLeaving}
          onPress={next}
        />
      }
    >
      <GiftCardGrid
        cards={shown}
        selected={selected}
        onSelect={select}
        emptyMessage={
          "We aren't able to show you your gift card\noptions right now. Let's keep moving."
        }
      />
      {Lib.Member.isDeveloper() && (
        <View style={styles.developer}>
          <Text style={{ color: Theme.text() }}>
            <Text style={styles.bold}>[DEV]: </Text>
            {isHidingCards ? 'SHOW' : 'HIDE'} GIFT CARDS
          </Text>
          <Switch
            aria-label="Hide gift cards"
            value={isHidingCards}
            onValueChange={hideCards}
            trackColor={{ false: Colors.red, true: Colors.green }}
          />
        </View>
      )}
    </SetupStep>
  );
}

const styles = StyleSheet.create({
  developer: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 20 },
  bold: { fontWeight: 'bold' },
});
