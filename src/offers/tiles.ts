import type { Tiles } from '../lib/tiles';

export const tiles = {
  ad_carousel: { load: () => require('./strips/AdCarousel').AdCarouselTile },
} as const satisfies Tiles;

/** Tiles that rooms and feeds list already and that are still to be built. */
export const toCome = [] as const;
