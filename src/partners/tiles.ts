import type { Tiles } from '../lib/tiles';

export const tiles = {
  extended_play: { load: () => require('./offerwall/AdjoeTile').AdjoeTile },
} as const satisfies Tiles;
