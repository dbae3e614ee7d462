import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { HomeFeedTile } from '../ui/tiles/HomeFeedTile';
import { useAsksForUsageAccess } from './useAsksForUsageAccess';

/** `UsageAccessTile` in the frame of the older feeds. */
export function HomeFeedUsageAccess() {
  if (!useAsksForUsageAccess()) return <HomeFeedEmptyTile />;
  return (
    <HomeFeedTile tag="USAGE" testID="UsageAccessTile">
      <Lib.RequestUsageStatsPermissions fontColor={Colors.textGray} />
    </HomeFeedTile>
  );
}
