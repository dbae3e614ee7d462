import { createElement, type ReactElement } from 'react';
import * as feeds from '../../feeds/tiles';
import * as games from '../../games/tiles';
import type { Tile } from '../../lib/tiles';
import * as offers from '../../offers/tiles';
import * as onboarding from '../../onboarding/feed/tiles';
import * as partners from '../../partners/tiles';
import { HomeFeedEmptyTile } from '../../tiles/HomeFeedEmptyTile';
import * as rooms from '../../tiles/tiles';
import { PlaceholderTile } from './PlaceholderTile';

const built = {
  ...feeds.tiles,
  ...rooms.tiles,
  ...offers.tiles,
  ...partners.tiles,
  ...onboarding.tiles,
  ...games.tiles,
};

const toCome = [...feeds.toCome, ...offers.toCome, ...partners.toCome, ...games.toCome];

export type TileKey = keyof typeof built | (typeof toCome)[number];

// A map: the keys of home feeds come from the server, and every plain object knows "constructor".
const tiles = new Map<string, Tile | undefined>([
  ...toCome.map((key) => [key, undefined] as const),
  ...Object.entries(built),
]);
const elements = new Map<string, ReactElement>();

/** Every tile by the key that rooms and feeds list. All users of a key share one element. */
export const TileRegistry = {
  keys: [...tiles.keys()] as TileKey[],

  /** Missing for a key that nobody knows. `source` is the room that shows the tile. */
  get(key?: string, source?: string): ReactElement | undefined {
    if (!key || !tiles.has(key)) return undefined;
    const tile = tiles.get(key);
    const id = tile?.wantsSource ? `${key} ${source}` : key;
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

function draw(key: string, tile?: Tile, source?: string) {
  if (!tile) return <PlaceholderTile name={key} />;
  return createElement(tile.load(), tile.wantsSource ? { source } : undefined);
}
