import { Tabber } from '../../ui/Tabber';
import { tileTabs } from '../../ui/tiles/TileList';
import { Room, type RoomProps } from './Room';

const tabs = tileTabs('GameRoom', {
  'YOUR GAMES': ['active_bonus', 'installing_apps', 'my_apps_2', 'my_uninstalled_apps'],
  'MORE POINTS': [
    'app_battle_2',
    'surveys_2',
    'surveys_question',
    'trivia_2',
    'extended_play_2',
    'hourly_prize_2',
  ],
});

/** The tab APPS: the member's apps, and more ways to earn. */
export const GameRoom = ({ page = '' }: RoomProps) => (
  <Room name="GameRoom">
    <Tabber testID="GameRoom Tabs" tabs={tabs} selected={page} />
  </Room>
);
