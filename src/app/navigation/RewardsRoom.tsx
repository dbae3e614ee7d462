import { TileList } from '../../ui/tiles/TileList';
import { Room } from './Room';
import type { TileKey } from './TileRegistry';

const tiles: TileKey[] = ['my_reward_2', 'reward_shop'];

/** The tab REWARD: the chosen reward and the catalogue. */
export const RewardsRoom = () => (
  <Room name="RewardsRoom">
    <TileList tiles={tiles} source="RewardsRoom" />
  </Room>
);
