import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { PrizeRecord } from '../../rewards/records';
import { Dimensions } from '../../ui/Dimensions';
import { decodeHtml } from '../../ui/decodeHtml';
import { Empty } from '../../ui/Empty';
import { Image } from '../../ui/Image';
import { OptionsModal } from '../../ui/OptionsModal';
import { Skeleton } from '../../ui/Skeleton';
import { Text } from '../../ui/Text';

interface Props {
  /** Undefined while the cards are loading. */
  cards?: readonly PrizeRecord[];
  selected?: PrizeRecord;
  onSelect: (card: PrizeRecord) => void;
  /** The text for an empty list. */
  emptyMessage: string;
}

const places = Array.from({ length: 18 }, (_, index) => index);

/** Shows the logos of gift cards, three in a row. The member selects one of them. */
export function GiftCardGrid({ cards, selected, onSelect, emptyMessage }: Props) {
  if (!cards) {
    return (
      <Skeleton style={styles.grid}>
        {places.map((key) => (
          <View key={key} style={styles.card} />
        ))}
      </Skeleton>
    );
  }
  if (!cards.length) {
    return <Empty icon="ion|ios-card" message={emptyMessage} textColor={Colors.gray6} />;
  }
  return (
    <View style={styles.grid} role="radiogroup" aria-label="Gift cards" testID="Choose GiftCard">
      {cards.map((card, index) => (
        <Card
          key={card.id}
          card={card}
          isSelected={card.id === selected?.id}
          onSelect={onSelect}
          testID={`Giftcard ${index}`}
        />
      ))}
    </View>
  );
}

interface CardProps {
  card: PrizeRecord;
  isSelected: boolean;
  onSelect: (card: PrizeRecord) => void;
  testID: string;
}

const Card = memo(function Card({ card, isSelected, onSelect, testID }: CardProps) {
  const address = Lib.Prize.image(card);
  const [picture, setPicture] = useState<'coming' | 'there' | 'missing'>(
    address ? 'coming' : 'missing',
  );
  const name = decodeHtml(card.name ?? '');
  return (
    <Pressable
      testID={testID}
      role="radio"
      aria-checked={isSelected}
      aria-label={name}
      onPress={() => onSelect(card)}
      style={({ pressed }) => [
        styles.card,
        picture !== 'there' && styles.blank,
        isSelected && { borderWidth: 3, borderColor: Colors.getGold() },
        pressed && styles.pressed,
      ]}
    >
      {picture === 'missing' ? (
        <Text style={styles.name}>{name}</Text>
      ) : (
        <Image
          source={{ uri: address }}
          resizeMode="contain"
          style={styles.picture}
          onLoad={() => setPicture('there')}
          onError={() => setPicture('missing')}
        />
      )}
    </Pressable>
  );
});

/** Tells the member that the card has no $5 version. */
export const showUnavailable = (eventName: string) =>
  Lib.Modals.component(
    <OptionsModal
      title="Whoops"
      subtitle="We're sorry, this gift card is currently unavailable. Please make another selection."
      eventName={eventName}
      options={[
        {
          text: 'Make Another Selection',
          theme: 'primary',
          buttonType: Colors.programButtonType(),
          onPress() {},
        },
      ]}
    />,
  );

const width = Dimensions.SCREEN_WIDTH / 4;
const gap = width / 6;

const styles = StyleSheet.create({
  grid: {
    width: 3 * width + 2 * gap,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: gap,
    rowGap: 2 * gap,
    marginVertical: 20,
  },
  card: {
    width,
    height: (width * 2) / 3,
    justifyContent: 'center',
    borderRadius: 10,
    overflow: 'hidden',
  },
  blank: { backgroundColor: Colors.disabledGray },
  pressed: { opacity: 0.5 },
  picture: { width: '100%', height: '100%' },
  name: { padding: 5, fontSize: 12, fontWeight: 'bold', textAlign: 'center' },
});
