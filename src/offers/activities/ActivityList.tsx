/*
 * Lists of activity buttons for an app. ActivityRows maps each activity to a Lib.ActivityButton,
 * ActivityList puts the note about sponsor approval above those rows, and UninstalledList holds
 * the list back behind a message. All three take the same props, so one can stand in for another.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { ActivityModel } from '../../lib/records/ActivityModel';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';

interface Props {
  /**
   * The guid is the React key of a row, and an empty or missing guid falls back to challenge_type.
   * A list should therefore hold at most one activity of a type without a guid, or two rows would
   * share a key.
   */
  activities: readonly ActivityModel[];
  /** Identifies the list, and its rows with it. */
  testID: string;
  /**
   * Handed on to each button unchanged. DailyActivitiesList sets it for activities with a daily
   * cap.
   */
  max?: boolean;
}

/** Rows of activities. A press on one opens its details. */
export const ActivityRows = ({ activities, testID, max }: Props) => (
  <View style={styles.rows}>
    {activities.map((activity, index) => (
      <Lib.ActivityButton
        key={activity.guid || activity.challenge_type}
        activity={activity}
        listKey={`${testID}: ${index}`}
        eventName="activity_details_selected"
        modalType="details"
        max={max}
        testID={testID}
      />
    ))}
  </View>
);

/** The open or the completed activities of an app. */
export const ActivityList = (props: Props) => (
  <View>
    <Text style={[styles.note, { color: Theme.text('sub') }]}>
      Points available upon sponsor approval.
    </Text>
    <ActivityRows {...props} />
  </View>
);

/** Shown instead of the open activities when the app was uninstalled. */
export function UninstalledList(props: Props) {
  // Only the developers' link sets this. It is local state, so the message is back after the list
  // is unmounted and mounted again.
  const [isShown, setShown] = useState(false);
  // Passes the props on untouched, so developers see the same list that would be shown for an app
  // that is still installed.
  if (isShown) return <ActivityList {...props} />;
  return (
    <View style={styles.rows}>
      <Text style={[styles.gone, { color: Theme.text() }]}>
        This app has been uninstalled, so there are no activities currently available.
      </Text>
      {Lib.Member.isDeveloper() && (
        <Text style={[styles.dev, { color: Theme.text() }]} onPress={() => setShown(true)}>
          [DEV]: Show Activities
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { alignItems: 'center' },
  note: {
    width: Dimensions.SCREEN_WIDTH - 100,
    alignSelf: 'center',
    marginBottom: 15,
    fontSize: 14,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  gone: { width: Dimensions.SCREEN_WIDTH - 100, fontSize: 16, textAlign: 'center' },
  dev: { marginTop: 20 },
});
