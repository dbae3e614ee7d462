import { Tabber } from '../../ui/Tabber';
import { Room, type RoomProps } from './Room';
import { TileList } from './TileList';
import type { TileKey } from './TileRegistry';

const pages: Record<string, TileKey[]> = {
  TOTAL: ['points_total', 'winners', 'rewards_history'],
  DAILY: ['fivek_a_day_2', 'daily_points'],
  RECENT: ['recent_points'],
};

// Made once: the inner tabs start anew with a new list.
const tabs = Object.entries(pages).map(([name, tiles]) => ({
  name,
  children: <TileList tiles={tiles} source="TrophyRoom" />,
}));

/** WINS: what the member has earned, in all, today and lately. */
export const TrophyRoom = ({ page = '' }: RoomProps) => (
  <Room name="TrophyRoom">
    <Tabber testID="TrophyRoom Tabs" tabs={tabs} selected={page} />
  </Room>
);
