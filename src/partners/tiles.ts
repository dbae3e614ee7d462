import type { Tiles } from '../lib/tiles';

export const tiles = {} as const satisfies Tiles;

/** Tiles that feeds list already and that are still to be built: until then nothing shows. */
export const toCome = ['extended_play'] as const;
