import { StyleSheet } from 'react-native';
import { Lib } from '../lib/Lib';
import type { ActivityModel } from '../lib/records/ActivityModel';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { Trigger } from '../lib/Trigger';
import type { ActivityButtonProps } from '../offers/activities/ActivityButton';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { useNearItems } from '../ui/GrowingRows';
import { SVG } from '../ui/icons/SVG';
import type { IconName } from '../ui/icons/SVGList';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';
import { useReservedHeight } from '../ui/tiles/TileSlot';

interface Props {
  icon: { name: IconName; size: number; testID: string };
  title: string;
  subtitle: string;
  /** Chooses the activities to show. */
  pick: (apps: readonly InstalledApp[]) => ActivityModel[];
  row: Pick<ActivityButtonProps, 'eventName' | 'max' | 'testID'>;
  testID: string;
}

/** Lists a few activities in the member's apps, with a button that leads to all of them. */
export function ActivitiesTile({ icon, pick, row, ...frame }: Props) {
  useReservedHeight(!Trigger.fired['OrbexaNetwork.getInstalledApps.complete']);
  const activities = pick(Lib.Orbexa.Network.getInstalledApps());
  const { near, mark } = useNearItems(activities);
  if (!activities.length) return <HomeFeedEmptyTile />;
  return (
    <PlainTile {...frame} icon={<SVG {...icon} style={styles.icon} />}>
      {near.map((activity, index) => {
        const key = `${activity.app_id} ${activity.guid ?? index}`;
        return <Lib.ActivityButton key={key} listKey={key} activity={activity} {...row} />;
      })}
      {mark}
      <AwesomeButton
        text="More In Game Room"
        style={styles.button}
        onPress={() => Lib.Router.goto('game_room')}
      />
    </PlainTile>
  );
}

const styles = StyleSheet.create({
  icon: { marginBottom: 10 },
  button: { width: Dimensions.SCREEN_WIDTH - 80, marginTop: 15 },
});
