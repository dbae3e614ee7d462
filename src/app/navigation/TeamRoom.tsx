import { TileList } from '../../ui/tiles/TileList';
import { Room } from './Room';
import type { TileKey } from './TileRegistry';

const tiles: TileKey[] = [
  'team_picker',
  'team_standings',
  'team_schedule',
  'team_news',
  'players',
  'trivia_2',
];

/** The tab TEAM: everything about the edition's team. */
export const TeamRoom = () => (
  <Room name="TeamRoom">
    <TileList tiles={tiles} source="TeamRoom" />
  </Room>
);
