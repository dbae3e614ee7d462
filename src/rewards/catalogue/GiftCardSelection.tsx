import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { useViewed } from '../../lib/tracking/useViewed';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { decodeHtml } from '../../ui/decodeHtml';
import { HTMLView } from '../../ui/HTMLView';
import { Image } from '../../ui/Image';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { DayBurst } from '../DayBurst';
import { openWebLink } from '../openWebLink';
import type { PrizeRecord, Variant } from '../records';
import { useLatestPrize } from '../useLatestPrize';
import { Card } from './Card';
import { chooseReward } from './chooseReward';
import { DaysNote } from './DaysNote';
import { PointsLine } from './PointsLine';
import { PrizeGone } from './PrizeGone';
import { Section } from './Section';

/** The screen of a gift card, where the member chooses its value. */
export function GiftCardSelection(props: { card: PrizeRecord }) {
  useViewed('gift_card_detail_viewed');
  const { prize: card } = useLatestPrize(props.card);
  return card ? <Selection card={card} /> : <PrizeGone />;
}

function Selection({ card }: { card: PrizeRecord }) {
  const [dollars, setDollars] = useState<Variant['price']>();
  const { Event, Prize } = Lib;
  const name = decodeHtml(card.name ?? '');
  const value = card.cards?.find(({ price }) => price === dollars);
  const points = Prize.discounted_points(card, value);

  const select = ({ price }: Variant) => {
    setDollars(price);
    Event.onboarding_track('select_card_value');
    Event.track('reward_changed', { type: 'gift_card' });
  };
  const choose = () => {
    Event.onboarding_track('choose_card_reward');
    chooseReward(Prize.prize_with_variant(card, value));
  };

  return (
    <Page>
      <Card style={styles.card}>
        <View style={styles.frame}>
          <Image source={{ uri: Prize.image(card) }} resizeMode="contain" style={styles.picture} />
          {value && <DayBurst points={points} />}
        </View>
        <View style={styles.values} role="radiogroup" aria-label="Card value">
          {card.cards?.map((each) => (
            <Value
              key={each.price}
              price={each.price}
              isSelected={each === value}
              onPress={() => select(each)}
            />
          ))}
        </View>
        <View style={styles.choice}>
          {value ? (
            <>
              <View style={styles.points}>
                {Prize.discount_eligible(card, value) ? (
                  <>
                    <PointsLine text={formatNumber(points)} textStyle={styles.figure} />
                    <Text style={styles.before}>
                      from {formatNumber(Prize.variant_points(card, value, true))}
                    </Text>
                  </>
                ) : (
                  <PointsLine text={`${formatNumber(points)} points`} textStyle={styles.figure} />
                )}
              </View>
              <AwesomeButton text="Choose Reward" stretch onPress={choose} />
            </>
          ) : (
            <Text style={styles.prompt}>Choose your card value</Text>
          )}
        </View>
        <Text role="heading" style={styles.name}>
          {name}
        </Text>
        <Section
          title="Redemption Process"
          text="Gift cards are redeemed digitally, typically within 7-14 business days. We must wait on sponsor payment."
        />
        <WebText title="Disclaimer" html={decodeHtml(card.disclaimer ?? '')} pageTitle={name} />
        <WebText title="Terms" html={card.terms} pageTitle={name} />
        <DaysNote />
      </Card>
    </Page>
  );
}

interface ValueProps {
  price?: number | string;
  isSelected: boolean;
  onPress: () => void;
}

function Value({ price, isSelected, onPress }: ValueProps) {
  const color = Colors.readableBackground(Colors.primary());
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.value, isSelected && { backgroundColor: color, borderColor: color }]}
    >
      <Text style={[styles.price, isSelected && { color: Colors.textOn(color) }]}>${price}</Text>
    </Pressable>
  );
}

interface WebTextProps {
  title: string;
  html?: string;
  /** Title of the web pages that open from the links in the text. */
  pageTitle: string;
}

const WebText = ({ title, html, pageTitle }: WebTextProps) =>
  html ? (
    <Section title={title}>
      <HTMLView
        value={html}
        textStyle={styles.text}
        onLinkPress={(link) => openWebLink(link, pageTitle)}
      />
    </Section>
  ) : null;

const pictureWidth = Dimensions.SCREEN_WIDTH - 70;

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 20 },
  frame: { width: pictureWidth, height: 0.63 * pictureWidth },
  picture: { width: '100%', height: '100%' },
  values: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 12,
    marginTop: 15,
  },
  value: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.offWhite,
    borderWidth: 1,
    borderColor: Colors.lightGray,
    borderRadius: 28,
  },
  price: { color: Colors.gray, fontSize: 17, fontWeight: 'bold' },
  // The height is the same with and without a selected value, so that nothing below moves.
  choice: { alignSelf: 'stretch', height: 120, alignItems: 'center', justifyContent: 'center' },
  points: { flexDirection: 'row', alignItems: 'baseline', columnGap: 6 },
  figure: { fontSize: 18 },
  before: { color: Colors.gray6, fontSize: 14, fontStyle: 'italic' },
  prompt: { color: Colors.gray6, fontSize: 16 },
  name: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center' },
  text: { fontSize: 14, lineHeight: 20 },
});
