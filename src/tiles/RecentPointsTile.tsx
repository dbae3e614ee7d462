import { RecentPoints } from '../rewards/points/RecentPoints';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Lists the rewards that the member earned lately. */
export const RecentPointsTile = () => (
  <PlainTile testID="RecentPointsTileView">
    <RecentPoints />
  </PlainTile>
);
