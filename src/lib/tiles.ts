import type { ComponentType } from 'react';

/** A tile of the rooms and home feeds, named by the key that the server uses for it. */
export interface Tile {
  /** Loads the component when it is first drawn: `() => require('./WinnersTile').WinnersTile`. */
  load: () => ComponentType<{ source?: string }>;
  /** The tile is told which room shows it. */
  wantsSource?: boolean;
}

export type Tiles = Readonly<Record<string, Tile>>;
