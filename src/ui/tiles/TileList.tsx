import { type PropsWithChildren, type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import type { TileKey } from '../../app/navigation/TileRegistry';
import { Lib } from '../../lib/Lib';
import { Boundary } from '../Boundary';
import { DidNotLoad } from '../DidNotLoad';
import { Dimensions } from '../Dimensions';
import { CardTile } from './CardTile';
import { lastHeight, TilePlace } from './TilePlace';

const firstTiles = 3;

interface Props {
  /** Keys of the registry. An element with a key of its own is drawn anew with its feed. */
  tiles: readonly (string | ReactElement)[];
  /** The room or feed that shows them. */
  source: string;
}

/** Tiles below one another. Those that fill the screen are there at once, the others right after. */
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
          <TilePlace key={tile} name={`${source}/${tile}`}>
            <Whole>{Lib.TileRegistry.render(tile, source)}</Whole>
          </TilePlace>
        ) : (
          <Whole key={tile.key}>{tile}</Whole>
        ),
      )}
    </View>
  );
}

/** As many tiles as filled the screen last time. */
function countOnScreen(tiles: Props['tiles'], source: string) {
  let height = 0;
  const last = tiles.findIndex((tile) => {
    const known = typeof tile === 'string' ? lastHeight(`${source}/${tile}`) : undefined;
    height += known ?? Dimensions.SCREEN_HEIGHT;
    return height >= Dimensions.SCREEN_HEIGHT;
  });
  return Math.max(firstTiles, last < 0 ? tiles.length : last + 1);
}

/** A tile that breaks says so in a card of its own, which can be read on every ground. */
const Whole = ({ children }: PropsWithChildren) => (
  <Boundary
    instead={(retry) => (
      <CardTile>
        <DidNotLoad what="This" textColor={Colors.gray6} onRetry={retry} />
      </CardTile>
    )}
  >
    {children}
  </Boundary>
);

/** The inner tabs of a room, by name. Make them once: with a new list they would start anew. */
export const tileTabs = (source: string, pages: Record<string, TileKey[]>) =>
  Object.entries(pages).map(([name, tiles]) => ({
    name,
    children: <TileList tiles={tiles} source={source} />,
  }));

const styles = StyleSheet.create({ list: { flexGrow: 1, alignItems: 'center' } });
