import { StyleSheet, View } from 'react-native';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { Tabber } from '../../ui/Tabber';
import { activityRows } from '../activityRows';
import { ActivityList, UninstalledList } from './ActivityList';

interface Props {
  installedApp: InstalledApp;
  /** The app was removed from the phone. */
  inactive?: boolean;
}

/** The open and the completed activities of an app, on two tabs. */
export function ActivityDetailsList({ installedApp, inactive = false }: Props) {
  const { open, completed } = activityRows(installedApp);
  const List = inactive ? UninstalledList : ActivityList;
  const tabs = [
    {
      name: 'ACTIVITIES',
      activities: open,
      children: <List activities={open} testID="ActiveActivityList" />,
    },
    {
      name: 'COMPLETED',
      activities: completed,
      children: <ActivityList activities={completed} testID="CompletedActivityList" />,
    },
  ];
  return (
    <View style={styles.tabs}>
      <Tabber tabs={tabs.filter(({ activities }) => activities.length)} />
    </View>
  );
}

const styles = StyleSheet.create({ tabs: { alignSelf: 'stretch', marginTop: -20 } });
