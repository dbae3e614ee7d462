import { type PropsWithChildren, type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import type { TileKey } from '../../app/navigation/TileRegistry';
import { Lib } from '../../lib/Lib';
import { Boundary } from '../Boundary';
import { DidNotLoad } from '../DidNotLoad';
import { Dimensions } from '../Dimensions';
import { CardTile } from './CardTile';
import { lastHeight, TileSlot } from './TileSlot';

const firstTiles = 3;

interface Props {
  /** Keys of `TileRegistry`, or elements with a `key`, which are rendered again with their feed. */
  tiles: readonly (string | ReactElement)[];
  /** The room or feed that shows the tiles. */
  source: string;
}

/** A column of tiles. The visible ones are rendered first, the others right after. */
export function TileList({ tiles, source }: Props) {
  const [count, setCount] = useState(() => countOnScreen(tiles, source));
  useEffect(() => {
    const rest = setTimeout(() => setCount(Number.POSITIVE_INFINITY));
    return () => clearTimeout(rest);
  }, []);

  return (
    <View style={styles.list}>
      {[...new Set(tiles)].slice(0, count).map((tile) =>
        typeof tile === 'string' ? (
          <TileSlot key={tile} name={`${source}/${tile}`}>
            <TileBoundary>{Lib.TileRegistry.render(tile, source)}</TileBoundary>
          </TileSlot>
        ) : (
          <TileBoundary key={tile.key}>{tile}</TileBoundary>
        ),
      )}
    </View>
  );
}

/** Returns how many tiles filled the screen last time. */
function countOnScreen(tiles: Props['tiles'], source: string) {
  let height = 0;
  const last = tiles.findIndex((tile) => {
    const known = typeof tile === 'string' ? lastHeight(`${source}/${tile}`) : undefined;
    height += known ?? Dimensions.SCREEN_HEIGHT;
    return height >= Dimensions.SCREEN_HEIGHT;
  });
  return Math.max(firstTiles, last < 0 ? tiles.length : last + 1);
}

/** If a tile breaks, a card with an error message replaces it. */
const TileBoundary = ({ children }: PropsWithChildren) => (
  <Boundary
    fallback={(retry) => (
      <CardTile>
        <DidNotLoad what="This" textColor={Colors.gray6} onRetry={retry} />
      </CardTile>
    )}
  >
    {children}
  </Boundary>
);

/** Creates the inner tabs of a room. Call it once, because new lists would mount all tiles again. */
export const tileTabs = (source: string, pages: Record<string, TileKey[]>) =>
  Object.entries(pages).map(([name, tiles]) => ({
    name,
    children: <TileList tiles={tiles} source={source} />,
  }));

const styles = StyleSheet.create({ list: { flexGrow: 1, alignItems: 'center' } });
