import { createElement, type ReactElement } from 'react';
import * as feeds from '../../feeds/tiles';
import * as games from '../../games/tiles';
import { Live } from '../../lib/rendering/useLive';
import type { Tile } from '../../lib/tiles';
import * as offers from '../../offers/tiles';
import * as onboarding from '../../onboarding/feed/tiles';
import * as partners from '../../partners/tiles';
import * as rooms from '../../tiles/tiles';
import { HomeFeedEmptyTile } from '../../ui/tiles/HomeFeedEmptyTile';

export const builtTiles = {
  ...feeds.tiles,
  ...rooms.tiles,
  ...offers.tiles,
  ...partners.tiles,
  ...onboarding.tiles,
  ...games.tiles,
};

export type TileKey = keyof typeof builtTiles;

// A map, because servers send the keys of home feeds, and every plain object has a "constructor".
const tiles = new Map<string, Tile>(Object.entries(builtTiles));
const elements = new Map<string, ReactElement>();

/** All tiles by the keys that rooms and feeds list. All places with the same key share one element. */
export const TileRegistry = {
  keys: [...tiles.keys()],

  /** Returns the tile, or undefined if the key has none. `source` is the room that shows it. */
  get(key = '', source?: string): ReactElement | undefined {
    const tile = tiles.get(key);
    if (!tile) return undefined;
    const id = tile.wantsSource ? `${key} ${source}` : key;
    let element = elements.get(id);
    if (!element) {
      const drawn = createElement(tile.load(), tile.wantsSource ? { source } : undefined);
      element = <Live>{drawn}</Live>;
      elements.set(id, element);
    }
    return element;
  },

  /** Returns the tile, or an empty one for a key without a tile. */
  render: (key?: string, source?: string) =>
    key ? (TileRegistry.get(key, source) ?? <HomeFeedEmptyTile />) : null,
};
