import { DailyPoints } from '../rewards/points/DailyPoints';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Lists the member's points per day. */
export const DailyPointsTile = () => (
  <PlainTile
    title="Points Per Day"
    subtitle="This helps you keep track of your 5K bonuses."
    testID="DailyPointsTileView"
  >
    <DailyPoints />
  </PlainTile>
);
