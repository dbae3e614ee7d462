import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { decodeHtml } from '../../ui/decodeHtml';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { DayBurst } from '../DayBurst';
import { kindOf } from '../kindOf';
import type { PrizeRecord } from '../records';
import { RebateText, rebateOf } from './GearRebate';
import { PointsLine } from './PointsLine';

interface Props {
  item?: PrizeRecord;
  /** "shopping" offers the prize for money. */
  mode?: string;
  style?: StyleProp<ViewStyle>;
}

/** A prize in a list, with its price and the days until the member can have it. */
export function PrizeItem({ item, mode, style }: Props) {
  if (!item) return <View style={[styles.cell, style]} />;

  const { Prize } = Lib;
  const isSold = mode === 'shopping';
  const isReduced = Prize.discount_eligible(item);
  return (
    <View style={[styles.cell, style]} testID="PrizeItem">
      <Goods
        item={item}
        isSold={isSold}
        isChosen={isChosen(item)}
        points={isSold ? Prize.purchase_points(item) : Prize.discounted_points(item)}
        before={isReduced ? Prize.variant_points(item, null, true) : undefined}
        rebate={isReduced && kindOf(item) === 'Gear' ? rebateOf(item) : undefined}
      />
      {!isSold && kindOf(item) !== 'Sweepstakes' && <DayBurst points={Prize.cost(item)} />}
    </View>
  );
}

/** A drawing may have the same id as a gift card. */
const isChosen = (item: PrizeRecord) =>
  item.id !== undefined &&
  item.id === Lib.Prize.chosen().id &&
  kindOf(item) === Lib.Prize.chosenKind();

interface GoodsProps {
  item: PrizeRecord;
  isSold: boolean;
  isChosen: boolean;
  /** The price in points. In "shopping", the points that buying it earns. */
  points: number;
  /** The price before a rebate. */
  before?: number;
  /** Describes the rebate. */
  rebate?: string;
}

/** Memoised, because lists are long, and only the badge changes while the member earns points. */
const Goods = memo(function Goods({ item, isSold, isChosen, ...price }: GoodsProps) {
  const { Prize } = Lib;
  const { name = '' } = item;
  const isGear = kindOf(item) === 'Gear';
  const showMore = () => Prize.goToMoreInfo(item);
  return (
    <>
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
          <Text style={styles.earned}>Buy & earn {formatNumber(price.points)} pts</Text>
        ) : (
          <Price item={item} {...price} />
        )}
      </Pressable>
      {isSold ? (
        <AwesomeButton
          {...button}
          text="Buy"
          lightText={`$${item.price ?? ''}`}
          textStyle={styles.label}
          onPress={() => Prize.buy(item)}
        />
      ) : (
        <AwesomeButton
          {...button}
          outlined={!isChosen}
          text={isChosen ? 'My Reward' : 'Select Reward'}
          textStyle={styles.label}
          onPress={showMore}
        />
      )}
    </>
  );
});

function Price({
  item,
  points,
  before,
  rebate,
}: Pick<GoodsProps, 'item' | 'points' | 'before' | 'rebate'>) {
  if (before === undefined) {
    // This is the price of the smallest value.
    const more = kindOf(item) === 'Giftcard' ? '+' : '';
    return <PointsLine text={`${formatNumber(points)}${more}`} />;
  }
  return (
    <>
      <PointsLine text={formatNumber(points)} />
      <Text style={styles.before}>from {formatNumber(before)}</Text>
      {rebate && <RebateText text={rebate} />}
    </>
  );
}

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
  // Always two lines high, so that the buttons side by side are aligned.
  name: { minHeight: 40, fontSize: 14, lineHeight: 20, fontWeight: 'bold', textAlign: 'center' },
  earned: { fontSize: 13, lineHeight: 20, textAlign: 'center' },
  before: { color: Colors.gray6, fontSize: 12, fontStyle: 'italic' },
  label: { fontSize: 14, fontWeight: 'bold' },
});

const button = { stretch: true, textShadow: false, style: { height: 40 } } as const;
