/*
 * Shows the icon, title and publisher of an app above its points. An installed app switches the
 * numbers from what the offer could earn to what the member has earned, in total and today.
 * `Figure` draws each number with its label. Because of `memo`, a parent that renders again with
 * the same props doesn't redraw the header.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import type { Offer } from '../../lib/records/OfferModel';
import { combinedPoints, formatNumber, toPoints } from '../../lib/records/points';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Marquee } from '../../ui/Marquee';
import { Text } from '../../ui/Text';
import { DevOptionsButton } from './DevOptionsButton';

interface Props {
  /**
   * Without an offer the header draws nothing, even if there is an installed app.
   */
  offer?: Offer | null;
  /**
   * Decides which points are shown, and takes precedence over the offer for the name of the
   * publisher. The icon and the title still come from the offer.
   */
  installedApp?: InstalledApp | null;
  testID?: string;
}

/** The app of an offer, and the points that it can earn or has earned. */
export const OfferHeader = memo(function OfferHeader({
  offer,
  installedApp,
  testID = 'OfferHeader',
}: Props) {
  if (!offer) return null;
  // Runs of two or more blanks become one and the ends are trimmed, so "Blue   Sky " becomes "Blue
  // Sky". A missing name stays undefined and leaves out the "Made by" line.
  const publisher = (installedApp ?? offer).publisher_name?.replace(/\s{2,}/g, ' ').trim();
  // An `app_usage` of "3000.0" and a `goal` of 500 combine to 3500, shown as "3,500". The
  // comparison with 0 below turns a total of 0 into `false`, which draws nothing; a bare 0 would
  // be rendered as text outside a `Text`, which React Native rejects.
  const total = combinedPoints(offer.point_potential);
  const color = Theme.text();
  return (
    <View style={styles.header} testID={testID}>
      <View style={styles.app}>
        <Image
          source={{ uri: offer.icon ?? '' }}
          style={styles.icon}
          imageStyle={styles.rounded}
          resizeMode="contain"
          testID={`${offer.display_title} Icon`}
        />
        <View style={styles.names}>
          <Marquee
            text={offer.display_title ?? ''}
            style={[styles.title, { color }, Theme.textShadow()]}
          />
          {publisher && (
            <Text style={[styles.publisher, { color: Theme.text('sub') }]} numberOfLines={2}>
              Made by {publisher}
            </Text>
          )}
        </View>
      </View>
      <View style={styles.numbers}>
        {installedApp ? (
          <>
            <Figure
              points={toPoints(installedApp.earned_points)}
              label="ALL TIME"
              color={Theme.gold()}
            />
            <Figure
              points={toPoints(installedApp.earned_points_today)}
              label="TODAY"
              color={Theme.contrastColor(true)}
            />
          </>
        ) : (
          total > 0 && <Figure points={total} label="TOTAL POSSIBLE POINTS" color={Theme.gold()} />
        )}
      </View>
      <DevOptionsButton offer={offer} />
    </View>
  );
});

/**
 * `OfferHeader` can use this constant although it is defined further down, because the component
 * runs only after the whole module has been evaluated.
 */
const Figure = ({ points, label, color }: { points: number; label: string; color: string }) => (
  <View style={styles.number}>
    <Text style={[styles.points, { color }, Theme.textShadow()]}>{formatNumber(points)}</Text>
    <Text style={[styles.label, { color: Theme.text() }]}>{label}</Text>
  </View>
);

/**
 * A screen 350 points wide gives an icon of 100. `OfferSkeleton` uses the same formula, so change
 * both together to keep the icon from jumping when the offer appears.
 */
const iconSize = Dimensions.SCREEN_WIDTH / 3.5;

/**
 * `icon` and `rounded` carry the same radius, one for the box with the loading colour and one for
 * the picture in it. They need to stay equal for the corners to line up.
 */
const styles = StyleSheet.create({
  header: { alignSelf: 'stretch', paddingTop: 15 },
  app: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 30 },
  icon: {
    width: iconSize,
    height: iconSize,
    backgroundColor: Colors.loadingGray,
    borderRadius: 15,
  },
  rounded: { borderRadius: 15 },
  names: { flex: 1, marginLeft: 20 },
  title: { fontSize: 24, lineHeight: 32, fontWeight: 'bold' },
  publisher: { marginTop: 2, fontSize: 14, lineHeight: 19 },
  numbers: { flexDirection: 'row', justifyContent: 'space-evenly', marginVertical: 15 },
  number: { alignItems: 'center' },
  points: { fontSize: 24, lineHeight: 32, fontWeight: 'bold' },
  label: { fontSize: 14, letterSpacing: 1 },
});
