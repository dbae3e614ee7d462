import { type Tiles, toCome } from '../lib/tiles';

export const tiles = {
  ad_carousel: toCome,
} satisfies Tiles;
