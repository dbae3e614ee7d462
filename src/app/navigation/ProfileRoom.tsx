import { TileList } from '../../ui/tiles/TileList';
import { Room } from './Room';
import type { TileKey } from './TileRegistry';

const tiles: TileKey[] = ['messages', 'demographics', 'app_details', 'support', 'terms'];

/** The tab PROFILE: messages, the member's data and the app. */
export const ProfileRoom = () => (
  <Room name="ProfileRoom">
    <TileList tiles={tiles} source="ProfileRoom" />
  </Room>
);
