/*
 * Lines in the details card for developers: a link that completes the activity, its ttc, and what
 * the skip tracker has stored about it. The modal decides who sees them, as nothing here checks
 * for a developer.
 */
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import type { ActivityModel } from '../../lib/records/ActivityModel';
import { Text } from '../../ui/Text';

interface Props {
  activity: ActivityModel;
  /**
   * The modal passes the handler that also serves a "yes", so a press sends a real report.
   */
  complete: () => void;
}

/** Details for developers: when the member is asked whether a goal was reached. */
export function DevActivityDetails({ activity, complete }: Props) {
  // Without stored details the three lines are left out. The usage is in seconds and rounded down,
  // so 119 seconds shows as 1 minute.
  const skipped = Lib.ActivitySkipTracker.getDetails(activity);
  return (
    <View>
      <View style={styles.row}>
        <Text onPress={complete}>[DEV] Complete Activity</Text>
        <Text>ttc: {activity.ttc}</Text>
      </View>
      {skipped && (
        <>
          <Text>[DEV] usage: {Math.floor(skipped.usage / 60)} (minutes)</Text>
          <Text>[DEV] skipCount: {skipped.skipCount}</Text>
          <Text>[DEV] skippedAt: {skipped.skippedAt}</Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 20 } });
