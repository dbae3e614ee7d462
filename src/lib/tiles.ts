import type { ComponentType } from 'react';

/** A tile of the rooms and home feeds, under the key that the server uses for it. */
export interface Tile {
  /** Loads the component when it is first rendered: `() => require('./WinnersTile').WinnersTile`. */
  load: () => ComponentType<{ source?: string }>;
  /** Passes the room in which the tile is shown. */
  wantsSource?: boolean;
}

export type Tiles = Readonly<Record<string, Tile>>;
