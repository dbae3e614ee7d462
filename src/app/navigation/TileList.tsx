import { Fragment, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TileRegistry } from './TileRegistry';

const firstTiles = 3;

interface Props {
  tiles: readonly string[];
  /** The room that shows them. */
  source: string;
}

/** Tiles below one another. The first ones are there at once, the others right after. */
export function TileList({ tiles, source }: Props) {
  const [count, setCount] = useState(firstTiles);
  useEffect(() => {
    const rest = setTimeout(() => setCount(Number.POSITIVE_INFINITY));
    return () => clearTimeout(rest);
  }, []);

  return (
    <View style={styles.list}>
      {[...new Set(tiles)].slice(0, count).map((key) => (
        <Fragment key={key}>{TileRegistry.render(key, source)}</Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1, alignItems: 'center' } });
