import { memo, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { combinedPoints, formatNumber } from '../../lib/records/points';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { SVG } from '../../ui/icons/SVG';
import { OfferPoints } from './OfferPoints';
import { StarBadge } from './StarBadge';

interface Props {
  offer?: Offer | null;
  onPress: () => void;
  /** The size of the tile. The icon is 25 points smaller. */
  tile_size?: number;
  /** Shows the points below the icon, with badges for bonuses. */
  showPoints?: boolean;
  /** Shows a check mark on apps that can't earn any more points today. */
  showUsage?: boolean;
}

/** The icon of an offer's app. */
export function AppIconCTA({
  offer,
  onPress,
  tile_size = Dimensions.SCREEN_WIDTH / 4 - 5,
  showPoints = true,
  showUsage = false,
}: Props) {
  const press = useRef(onPress);
  press.current = onPress;
  const [handlePress] = useState(() => () => press.current());
  if (!offer) return <View />;
  const points = showPoints ? combinedPoints(offer.point_potential) : 0;
  const isDone = showUsage && Lib.Orbexa.Usage.isDone(offer);
  return (
    <Icon
      name={nameOf(offer, points, isDone)}
      testID={`App Icon ${offer.id}`}
      address={offer.icon_url || offer.icon || ''}
      edge={tile_size - 25}
      overlayColor={isDone ? Lib.Feed.completedOverlayColor() : undefined}
      onPress={handlePress}
    >
      {points > 0 && (
        <View style={styles.points}>
          <OfferPoints
            offer={offer}
            style={{ width: tile_size - 12 }}
            // On a tablet, a larger number wouldn't fit into its pill.
            textStyle={{
              fontSize: Math.min(24, tile_size / (formatNumber(points).length < 9 ? 6 : 8)),
            }}
          />
          {hasTrialBonus(offer) && (
            <StarBadge style={[styles.star, offer.has_bonuses && styles.besideDollar]} />
          )}
          {offer.has_bonuses && (
            <SVG name="dollar_circle" size={25} fills={Colors.green3} style={styles.dollar} />
          )}
        </View>
      )}
    </Icon>
  );
}

interface IconProps {
  name: string;
  testID: string;
  address: string;
  edge: number;
  /** The colour that covers the icon of an app that is done, under a check mark. */
  overlayColor?: string;
  onPress: () => void;
  children: ReactNode;
}

/** Memoised, because members may have hundreds of apps. */
const Icon = memo(function Icon({
  name,
  testID,
  address,
  edge,
  overlayColor,
  onPress,
  children,
}: IconProps) {
  const box = { width: edge, height: edge };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={name}
      testID={testID}
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.tile, Boolean(children) && styles.withPoints]}
    >
      <View style={[styles.icon, box]}>
        <Image source={{ uri: address }} style={box} imageStyle={styles.rounded} />
        {overlayColor && (
          <View style={[styles.done, { backgroundColor: overlayColor }]}>
            <FontAwesome name="check" size={edge * 0.7} color={Colors.offWhite} />
          </View>
        )}
      </View>
      {children}
    </TouchableOpacity>
  );
});

const nameOf = ({ display_title }: Offer, points: number, isDone: boolean) =>
  [display_title ?? 'App', points > 0 && `${formatNumber(points)} points`, isDone && 'done today']
    .filter(Boolean)
    .join(', ');

const hasTrialBonus = (offer: Offer) =>
  Boolean(Lib.Bonus.active()) && !offer.no_messaging_bonuses && !Lib.Member.isOnboarding();

const styles = StyleSheet.create({
  tile: { alignItems: 'center', paddingVertical: 5, paddingHorizontal: 15 },
  withPoints: { marginBottom: -10 },
  icon: {
    backgroundColor: Colors.loadingGray,
    borderRadius: 10,
    boxShadow: '0 3px 5px rgba(0, 0, 0, 0.3)',
  },
  rounded: { borderRadius: 10 },
  done: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },
  // The points are wider than the icon above them.
  points: { marginTop: 10, marginBottom: 20, marginHorizontal: -15 },
  star: { position: 'absolute', top: 25, right: 5 },
  besideDollar: { right: 18 },
  dollar: { position: 'absolute', right: 0, bottom: -13 },
});
