import { ActivitiesTile } from './ActivitiesTile';
import { pickActivities } from './activityPicks';
import { useGroupOfDay } from './useGroupOfDay';

/** Suggests up to three activities in the member's apps. */
export function ActivityListTile() {
  useGroupOfDay();
  return (
    <ActivitiesTile
      icon={{ name: 'star_double', size: 80, testID: 'ActivityList Tile Icon' }}
      title="Earn More Points"
      subtitle="Complete these actions in your apps to get more points towards your reward!"
      pick={pickActivities}
      row={{ eventName: 'earn_more_challenge_pressed', testID: 'ActivityList' }}
      testID="ActivityListTileView"
    />
  );
}
