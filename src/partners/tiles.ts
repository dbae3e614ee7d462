import type { Tiles } from '../lib/tiles';

export const tiles = {} as const satisfies Tiles;

/** Tiles that rooms and feeds list already and that are still to be built. */
export const toCome = ['extended_play'] as const;
