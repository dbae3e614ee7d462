/*
 * Section with the activities of an app that have a daily cap. It takes the daily group from
 * activityRows and draws it with the shared ActivityRows under its own heading and note.
 */
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { activityRows } from '../activityRows';
import { ActivityRows } from './ActivityList';

/** The activities of an app that can be done several times a day. */
export function DailyActivitiesList({ installedApp }: { installedApp: InstalledApp }) {
  // Computed again on each render, so the section follows the app it is given.
  const { daily } = activityRows(installedApp);
  // Leaves out the whole section, because the heading and the note would make no sense without
  // rows. The caller therefore needs no check of its own.
  if (!daily.length) return null;
  return (
    <View testID="DailyActivitiesList" style={styles.section}>
      <Text role="heading" style={[styles.title, { color: Theme.text() }, Theme.textShadow()]}>
        Max Out Daily Points
      </Text>
      <Text style={[styles.note, { color: Theme.text('sub') }]}>
        Your points for these activities have a daily cap, so take advantage!
      </Text>
      <ActivityRows activities={daily} testID="DailyActivitiesList" max />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { alignSelf: 'stretch', alignItems: 'center', marginTop: 40 },
  title: { fontSize: 28, fontWeight: 'bold', textAlign: 'center' },
  note: {
    width: Dimensions.SCREEN_WIDTH - 100,
    marginTop: 4,
    marginBottom: 15,
    fontSize: 14,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
