import { createElement, type ReactElement } from 'react';
import { tiles as feeds } from '../../feeds/tiles';
import { tiles as games } from '../../games/tiles';
import type { Tile } from '../../lib/tiles';
import { tiles as offers } from '../../offers/tiles';
import { tiles as onboarding } from '../../onboarding/feed/tiles';
import { tiles as partners } from '../../partners/tiles';
import { HomeFeedEmptyTile } from '../../tiles/HomeFeedEmptyTile';
import { tiles as rooms } from '../../tiles/tiles';
import { PlaceholderTile } from './PlaceholderTile';

const table = { ...feeds, ...rooms, ...offers, ...partners, ...onboarding, ...games };

export type TileKey = keyof typeof table;

// A map: the keys of home feeds come from the server, and every plain object knows "constructor".
const tiles = new Map<string, Tile>(Object.entries(table));
const elements = new Map<string, ReactElement>();

/** Every tile by the key that rooms and feeds list. All users of a key share one element. */
export const TileRegistry = {
  keys: [...tiles.keys()] as TileKey[],

  /** Missing for a key that nobody knows. `source` is the room that shows the tile. */
  get(key?: string, source?: string): ReactElement | undefined {
    const tile = key ? tiles.get(key) : undefined;
    if (!key || !tile) return undefined;
    const id = tile.wantsSource ? `${key} ${source}` : key;
    let element = elements.get(id);
    if (!element) {
      element = draw(key, tile, source);
      elements.set(id, element);
    }
    return element;
  },

  /** What a list shows for a key, whatever the key is. */
  render: (key?: string, source?: string) =>
    key ? (TileRegistry.get(key, source) ?? <HomeFeedEmptyTile />) : null,
};

function draw(key: string, { load, wantsSource }: Tile, source?: string) {
  if (!load) return <PlaceholderTile name={key} />;
  return createElement(load(), wantsSource ? { source } : undefined);
}
