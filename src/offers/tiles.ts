import type { Tiles } from '../lib/tiles';

export const tiles = {
  ad_carousel: { load: () => require('./strips/AdCarousel').AdCarouselTile },
} as const satisfies Tiles;
