import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/points';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { decodeHtml } from '../../ui/decodeHtml';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { DayBurst } from '../DayBurst';
import { kindOf } from '../kindOf';
import type { PrizeRecord } from '../records';
import { GearRebate } from './GearRebate';
import { PointsLine } from './PointsLine';

interface Props {
  item?: PrizeRecord;
  /** In "shopping" it is sold for money. */
  mode?: string;
  style?: StyleProp<ViewStyle>;
}

/** A prize among others: what it costs, in how many days the member can have it, and the way to it. */
export function PrizeItem({ item, mode, style }: Props) {
  if (!item) return <View style={[styles.cell, style]} />;

  const { Prize } = Lib;
  const { id, name = '', price } = item;
  const kind = kindOf(item);
  const isGear = kind === 'Gear';
  const isSold = mode === 'shopping';
  const isChosen = id !== undefined && Prize.chosen().id === id;
  const showMore = () => Prize.goToMoreInfo(item);

  return (
    <View style={[styles.cell, style]} testID="PrizeItem">
      <Pressable
        role="button"
        aria-label={decodeHtml(name) || 'More about this prize'}
        onPress={showMore}
        style={styles.about}
      >
        <View style={[styles.frame, isGear && styles.gearFrame]}>
          <Image source={{ uri: Prize.image(item) }} resizeMode="contain" style={styles.picture} />
        </View>
        {!isGear && (
          <Text numberOfLines={2} style={styles.name}>
            {decodeHtml(name)}
          </Text>
        )}
        {isSold ? (
          <Text style={styles.earned}>
            Buy & earn {formatNumber(Prize.purchase_points(item))} pts
          </Text>
        ) : (
          <Price item={item} />
        )}
      </Pressable>
      {isSold ? (
        <AwesomeButton
          {...button}
          text="Buy"
          lightText={`$${price ?? ''}`}
          textStyle={styles.chosenLabel}
          onPress={() => Prize.buy(item)}
        />
      ) : (
        <AwesomeButton
          {...button}
          theme={isChosen ? 'primary' : 'lightGray'}
          text={isChosen ? 'My Reward' : 'Select Reward'}
          textStyle={isChosen ? styles.chosenLabel : styles.label}
          onPress={showMore}
        />
      )}
      {!isSold && kind !== 'Sweepstakes' && <DayBurst points={Prize.cost(item)} />}
    </View>
  );
}

function Price({ item }: { item: PrizeRecord }) {
  const { Prize } = Lib;
  const kind = kindOf(item);
  if (!Prize.discount_eligible(item)) {
    // A card costs more in a higher value.
    const more = kind === 'Giftcard' ? '+' : '';
    return <PointsLine text={`${formatNumber(Prize.discounted_points(item))}${more}`} />;
  }
  return (
    <>
      <PointsLine text={formatNumber(Prize.discounted_points(item))} />
      <Text style={styles.before}>from {formatNumber(Prize.variant_points(item, null, true))}</Text>
      {kind === 'Gear' && <GearRebate gear={item} />}
    </>
  );
}

const label = { fontSize: 14, fontWeight: 'bold' } as const;

const styles = StyleSheet.create({
  cell: {
    flexGrow: 1,
    padding: 10,
    paddingBottom: 6,
    backgroundColor: Colors.offWhite,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lightGray,
  },
  about: { flexGrow: 1, alignItems: 'center' },
  frame: { width: '100%', aspectRatio: 1.5, marginTop: 14, marginBottom: 6 },
  gearFrame: { aspectRatio: 1 },
  picture: { width: '100%', height: '100%' },
  name: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', textAlign: 'center' },
  earned: { fontSize: 13, lineHeight: 20, textAlign: 'center' },
  before: { color: Colors.gray6, fontSize: 12, fontStyle: 'italic' },
  label: { ...label, color: Colors.gray },
  chosenLabel: { ...label, color: 'white' },
});

const button = { stretch: true, textShadow: false, style: { height: 40 } } as const;
