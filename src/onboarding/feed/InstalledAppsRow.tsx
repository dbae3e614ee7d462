import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { formatNumber } from '../../lib/records/points';
import { AppIconCTA } from '../../offers/browsing/AppIconCTA';
import { openOffer } from '../../offers/openOffer';
import { Dimensions } from '../../ui/Dimensions';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';

interface Props {
  apps: readonly InstalledApp[];
  /** Returns the member's progress with an app in percent. */
  progressOf: (app: InstalledApp) => number;
  /** Shows the points that each app can still earn. */
  showPoints?: boolean;
  /** The minimum number of places in the row. Places without an app are grey. */
  places?: number;
}

/** The member's apps side by side. Those that earn nothing more today have a check mark. */
export const InstalledAppsRow = ({ apps, progressOf, showPoints = false, places = 0 }: Props) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
    {apps.map((app) => {
      const { id, offer } = app;
      if (!offer) return null;
      return (
        <View key={id} style={styles.app}>
          <AppIconCTA
            // The icon only re-renders for a new record, and the points that the app can earn may have changed.
            offer={{ ...offer }}
            tile_size={edge + 25}
            showPoints={false}
            showUsage
            onPress={() => openOffer(offer, 'installed')}
          />
          <ProgressBar percent={progressOf(app)} style={styles.bar} />
          {showPoints && (
            <Text style={[styles.points, { color: Theme.gold(true) }]}>
              +{formatNumber(Lib.Orbexa.Network.getPointsAvailable(offer))}
            </Text>
          )}
        </View>
      );
    })}
    {Array.from({ length: Math.max(0, places - apps.length) }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the placeholders are all alike
      <View key={`place ${index}`} style={[styles.app, styles.placeholder]} />
    ))}
  </ScrollView>
);

const edge = Dimensions.SCREEN_WIDTH / 5;

const styles = StyleSheet.create({
  row: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 10, columnGap: 12 },
  app: { width: edge, alignItems: 'center' },
  bar: { width: edge, height: 15 },
  points: { marginTop: 4, fontSize: 14, fontWeight: 'bold' },
  placeholder: {
    height: edge,
    marginTop: 5,
    borderRadius: 10,
    backgroundColor: Colors.loadingGray,
  },
});
