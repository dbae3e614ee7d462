/*
 * Shows the progress of the member's installed apps towards a goal of usage days, and fires a
 * trigger when enough apps have reached it. Apps are first filtered with isNoBattle, and both the
 * goal check and the row work on that filtered list. Before the row can appear, the advertising id
 * and then the usage access must be there; otherwise a request for the missing one is shown
 * instead.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { formatNumber } from '../../lib/records/points';
import { Trigger } from '../../lib/Trigger';
import { useNeedsUsageAccess } from '../../offers/activities/useNeedsUsageAccess';
import { isNoBattle } from '../../offers/myApps/promoApps';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { InstalledAppsRow } from './InstalledAppsRow';

/** The number of apps that the member has to use, and on how many days. */
const goal = { days: 2, apps: 3 };

/** Shows the member's apps and how many days they were used. */
export function UsageCarousel({ points = 0 }: { points?: number }) {
  const needsAccess = useNeedsUsageAccess();
  const apps = Lib.Orbexa.Network.installedApps.filter(isNoBattle);
  // With step counts of 2, 3, 1 and 2, three apps reach the two days, so the goal is met. Days
  // don't add up across apps: one app with six days counts once.
  const isMet = apps.filter((app) => daysOf(app) >= goal.days).length >= goal.apps;
  // This has to stay above the early returns, since React needs the same hooks in the same order
  // on every render. It also means that the trigger can fire while a request is on screen. It
  // fires on mount if the goal is already met, and again only after isMet has been false.
  useEffect(() => {
    if (isMet) Trigger.fire('day_2_usage_met');
  }, [isMet]);

  if (!Lib.AdTracking.adId()) return <Lib.AdIdAd width={Dimensions.SCREEN_WIDTH - 60} />;
  if (needsAccess) return <Lib.RequestUsageStatsPermissions fontColor={Colors.gray6} />;
  if (!apps.length) return <View style={styles.empty} />;
  // Progress is a percentage: one day of two gives 50, and three days give 150, as nothing caps it
  // here.
  return (
    <View style={styles.block} testID="UsageCarousel">
      <InstalledAppsRow apps={apps} progressOf={(app) => (100 * daysOf(app)) / goal.days} />
      {!Lib.Feed.from('8.4') && (
        <Text style={styles.text}>
          Use {goal.apps} of your apps for {goal.days} days to earn an additional
          <Text style={[styles.points, { color: Theme.gold(true) }]}> {formatNumber(points)} </Text>
          points!
        </Text>
      )}
    </View>
  );
}

const daysOf = ({ step_count }: InstalledApp) => step_count ?? 0;

const styles = StyleSheet.create({
  empty: { height: 114 },
  block: { alignSelf: 'stretch' },
  text: { marginTop: 15, paddingHorizontal: 15, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  points: { fontSize: 16, fontWeight: 'bold' },
});
