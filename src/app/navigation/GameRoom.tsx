import { Tabber } from '../../ui/Tabber';
import { Room, type RoomProps } from './Room';
import { TileList } from './TileList';
import type { TileKey } from './TileRegistry';

const pages: Record<string, TileKey[]> = {
  'YOUR GAMES': ['active_bonus', 'installing_apps', 'my_apps_2', 'my_uninstalled_apps'],
  'MORE POINTS': [
    'app_battle_2',
    'surveys_2',
    'surveys_question',
    'trivia_2',
    'extended_play_2',
    'hourly_prize_2',
  ],
};

// Made once: the inner tabs start anew with a new list.
const tabs = Object.entries(pages).map(([name, tiles]) => ({
  name,
  children: <TileList tiles={tiles} source="GameRoom" />,
}));

/** APPS: the apps that the member has, and more ways to earn. */
export const GameRoom = ({ page = '' }: RoomProps) => (
  <Room name="GameRoom">
    <Tabber testID="GameRoom Tabs" tabs={tabs} selected={page} />
  </Room>
);
