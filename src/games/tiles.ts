import type { Tiles } from '../lib/tiles';

export const tiles = {} as const satisfies Tiles;
