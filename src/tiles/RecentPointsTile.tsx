import { RecentPoints } from '../rewards/points/RecentPoints';
import { PlainTile } from '../ui/tiles/PlainTile';

/** What the member has got points for lately. */
export const RecentPointsTile = () => (
  <PlainTile testID="RecentPointsTileView">
    <RecentPoints />
  </PlainTile>
);
