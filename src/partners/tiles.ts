import { type Tiles, toCome } from '../lib/tiles';

export const tiles = {
  extended_play: toCome,
} satisfies Tiles;
