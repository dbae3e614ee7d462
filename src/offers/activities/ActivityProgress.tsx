/*
 * Progress bar with a count below it, such as "2/5 completed today!". progressOf reduces an
 * activity to two numbers, a label and sometimes a percentage, and ActivityProgress draws them.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import type { ActivityModel } from '../../lib/records/ActivityModel';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { Dimensions } from '../../ui/Dimensions';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';
import { usageToday } from '../usageToday';

interface Props {
  activity: ActivityModel;
  app: InstalledApp;
}

interface Progress {
  /**
   * Shown to the member as they are, so both are already in the unit that the label names: minutes
   * or completions.
   */
  done: number;
  total: number;
  label: string;
  /** Only set when it is more exact than the two numbers. */
  percent?: number;
}

/** The progress of an activity. For activities that can be done several times a day, it is today's progress. */
export function ActivityProgress(props: Props) {
  // The default applies only when progressOf gives no percent. With 2 of 5 done it is 40. A total
  // of 0 gives 0 instead of dividing by zero.
  const { done, total, label, percent = total ? (done / total) * 100 : 0 } = progressOf(props);
  return (
    <View style={styles.box}>
      <ProgressBar testID="ActivityDetailsModal ProgressBar" percent={percent} style={styles.bar} />
      <Text style={styles.text}>
        <Text style={styles.bold}>
          {done}/{total}{' '}
        </Text>
        {label}
      </Text>
    </View>
  );
}

function progressOf({ activity, app }: Props): Progress {
  const { challenge_type, daily_cap, daily_count, total_cap, total_count } = activity;
  // Tested first, so a daily cap above 1 wins over the type, even for app_usage. A cap of 1 or
  // none falls through to the cases below.
  if ((daily_cap ?? 0) > 1) {
    return { done: daily_count ?? 0, total: daily_cap ?? 0, label: 'completed today!' };
  }
  if (challenge_type === 'app_usage') {
    const { seconds, target, percent } = usageToday(app, activity);
    // Use beyond the target is shown as the target itself: 1500 seconds against a target of 1200
    // reads "20/20" and not "25/20". Below the target the minutes are rounded, so 610 seconds
    // reads "10/20".
    const minutes = percent >= 100 ? target / 60 : Math.round(seconds / 60);
    // The percent is passed along because the minutes are rounded, and a bar computed from them
    // would move in steps.
    return { done: minutes, total: target / 60, label: 'minutes completed today!', percent };
  }
  // An activity without a total_cap counts as done once, so it starts at "0/1". A cap of 0 is
  // kept, and the bar then stays empty.
  return { done: total_count ?? 0, total: total_cap ?? 1, label: 'completed!' };
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    alignItems: 'center',
    padding: 15,
    backgroundColor: Colors.paleYellow,
    borderRadius: 10,
  },
  bar: { width: Dimensions.SCREEN_WIDTH - 120, height: 20 },
  text: { marginTop: 8, fontSize: 16 },
  bold: { fontWeight: 'bold' },
});
