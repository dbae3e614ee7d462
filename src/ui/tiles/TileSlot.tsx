import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { Store } from '../../lib/Store';
import { Dimensions } from '../Dimensions';
import { Skeleton } from '../Skeleton';

declare module '../../lib/Store' {
  interface StoredValues {
    /** The last known height of each tile: `{ 'HomeRoom/social': 194 }`. */
    'tiles.heights': Record<string, number>;
  }
}

const SetReservedHeight = createContext((_height: number | undefined) => {});

interface Props {
  /** The names of the room and the tile: "HomeRoom/social". */
  name: string;
  children: ReactNode;
}

/**
 * Shows a tile in its list. While the tile is loading, its last height is reserved, so that the tiles below
 * don't move when the data arrive.
 */
export function TileSlot({ name, children }: Props) {
  /** The expected height while the tile is loading, otherwise undefined. */
  const [expected, setExpected] = useState<number>();
  const isLoading = expected !== undefined;
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const heights = Store.get('tiles.heights', {});
    if (isLoading || !height || height === heights[name]) return;
    Store.set('tiles.heights', { ...heights, [name]: height });
  }, [name, isLoading, height]);

  const reserved = isLoading ? (lastHeight(name) ?? expected) : 0;
  return (
    <SetReservedHeight value={setExpected}>
      <View style={[styles.container, { minHeight: reserved }]}>
        <View
          style={styles.tile}
          // In browsers, hidden views have a height of 0.
          onLayout={({ nativeEvent: { layout } }) => layout.height && setHeight(layout.height)}
        >
          {children}
        </View>
        {reserved > margin && height > 0 && height < 2 && (
          <Skeleton style={styles.skeleton}>
            <View style={[styles.card, { height: reserved - margin }]} />
          </Skeleton>
        )}
      </View>
    </SetReservedHeight>
  );
}

/** Returns the last height of a tile. If it is new in this room, its height in another room is used. */
export function lastHeight(name: string) {
  const heights = Store.get('tiles.heights', {});
  const tile = name.slice(name.indexOf('/'));
  const elsewhere = Object.keys(heights).find((known) => known.endsWith(tile)) ?? '';
  return heights[name] ?? heights[elsewhere];
}

/**
 * Reserves the tile's last height while it is loading, even if it may turn out to be empty. `height` is used
 * until the tile has been shown for the first time.
 */
export function useReservedHeight(isLoading: boolean, height = 0) {
  const reserve = useContext(SetReservedHeight);
  useLayoutEffect(() => reserve(isLoading ? height : undefined), [reserve, isLoading, height]);
}

const margin = 40;

const styles = StyleSheet.create({
  container: { alignSelf: 'stretch' },
  tile: { alignItems: 'center' },
  skeleton: { position: 'absolute', top: 25, left: 15 },
  card: { width: Dimensions.SCREEN_WIDTH - 30, borderRadius: 10 },
});
