import { Tabber } from '../../ui/Tabber';
import { tileTabs } from '../../ui/tiles/TileList';
import { Room, type RoomProps } from './Room';

const tabs = tileTabs('TrophyRoom', {
  TOTAL: ['points_total', 'winners', 'rewards_history'],
  DAILY: ['fivek_a_day_2', 'daily_points'],
  RECENT: ['recent_points'],
});

/** The tab WINS: all points that the member has earned, and those of today and the last days. */
export const TrophyRoom = ({ page = '' }: RoomProps) => (
  <Room name="TrophyRoom">
    <Tabber testID="TrophyRoom Tabs" tabs={tabs} selected={page} />
  </Room>
);
