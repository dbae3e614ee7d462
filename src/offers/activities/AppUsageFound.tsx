/*
 * Card that celebrates paid days of use. The first entry is shown large, with picture, weekday and
 * points. Each further entry becomes a small row whose check mark appears a little later than the
 * one above it. The order of the given list therefore decides which app stands out and when each
 * mark appears.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { formatNumber, toPoints } from '../../lib/records/points';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { replayClass } from '../../platform/sessionReplay';
import { Image } from '../../ui/Image';
import { Ion } from '../../ui/icons/Ion';
import { Text } from '../../ui/Text';

/** A day of use that was just paid. */
export interface FoundUsage {
  /**
   * Supplies the icon and the daily_points. Its id is the key of a small row, so an app should
   * appear only once among the entries after the first.
   */
  installedApp: InstalledApp;
  /** The time with the phone's time zone, for example "2026-03-22T09:05:00-07:00". */
  date: string;
  /** All seconds that the app was used since its install. */
  total_usage: number;
}

/** Shows for which apps a day of use was paid, and the points. */
export function AppUsageFound({ usage: [first, ...others] }: { usage: readonly FoundUsage[] }) {
  // An empty list has no first entry, and the card then renders nothing instead of a heading
  // without an app.
  if (!first) return null;
  return (
    <View style={styles.card} {...replayClass('fs-unmask')}>
      <Text role="heading" style={styles.title}>
        Daily Usage Complete!
      </Text>
      <Image
        source={{ uri: first.installedApp.icon ?? '' }}
        style={styles.picture}
        imageStyle={styles.rounded}
      />
      <Text style={styles.date}>{TimeHelper.weekday(new Date(first.date))}</Text>
      <Points usage={first} isLarge />
      {others.map((found, index) => (
        <View key={found.installedApp.id} style={styles.row}>
          <Image
            source={{ uri: found.installedApp.icon ?? '' }}
            style={styles.icon}
            imageStyle={styles.slightlyRounded}
          />
          <Text style={styles.rowDate}>{TimeHelper.weekday(new Date(found.date))}</Text>
          <Points usage={found} />
          <View style={styles.check}>
            {found.total_usage > 0 && <Check delay={(index + 1) * 100} />}
          </View>
        </View>
      ))}
    </View>
  );
}
// Set on the function itself, so it can be read from the component without rendering it.
AppUsageFound.isFramed = true;

/**
 * The amount is the app's daily_points, so it doesn't grow with total_usage. Both sizes share one
 * base style, and isLarge only adds to it.
 */
const Points = ({ usage, isLarge = false }: { usage: FoundUsage; isLarge?: boolean }) => (
  <View style={[styles.points, isLarge && styles.largePoints]}>
    <Text style={[styles.number, isLarge && styles.largeNumber]}>
      +{formatNumber(toPoints(usage.installedApp.daily_points))}
    </Text>
  </View>
);

/** The check marks appear one after the other. */
function Check({ delay }: { delay: number }) {
  // Starts hidden, so a mark is absent on the first render even with a short delay.
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    // The delay is in milliseconds and grows by 100 per row: the first small row waits 100, the
    // second 200, the third 300. The large entry has no mark.
    const timer = setTimeout(() => setShown(true), delay);
    // Stops the timer when the card closes early or the delay changes, so a stale timer can't set
    // the state.
    return () => clearTimeout(timer);
  }, [delay]);
  // While hidden this is false, which React renders as nothing. The box around it has a fixed size
  // of 30 by 30, so the row doesn't shift when the mark appears, and a row with no total_usage
  // keeps the same width.
  return isShown && <Ion name="ios-checkmark-circle" size={30} color={Colors.green} />;
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 20 },
  title: {
    color: Colors.darkened(Colors.green),
    fontSize: 24,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  picture: { width: 200, height: 200, marginVertical: 15 },
  rounded: { borderRadius: 20 },
  date: { fontSize: 16, fontWeight: 'bold' },
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', marginTop: 12 },
  icon: { width: 40, height: 40 },
  slightlyRounded: { borderRadius: 8 },
  rowDate: { flex: 1, marginHorizontal: 10 },
  points: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    backgroundColor: Colors.gold,
    borderRadius: 20,
  },
  largePoints: { marginTop: 10, paddingVertical: 6, paddingHorizontal: 20 },
  number: { color: Colors.brown, fontWeight: 'bold' },
  largeNumber: { fontSize: 20 },
  check: { width: 30, height: 30, marginLeft: 10 },
});
