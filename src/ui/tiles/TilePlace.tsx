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
    /** How high each tile was last: `{ 'HomeRoom/social': 194 }`. */
    'tiles.heights': Record<string, number>;
  }
}

const Awaited = createContext((_height: number | undefined) => {});

interface Props {
  /** Of the tile in its room. */
  name: string;
  children: ReactNode;
}

/**
 * Where a tile stands in its list. As long as the tile waits for its data the place stays as high as it
 * was last, so that nothing below moves when they come.
 */
export function TilePlace({ name, children }: Props) {
  /** Only while the tile waits: how high it expects to be. */
  const [expected, setExpected] = useState<number>();
  const isAwaited = expected !== undefined;
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const heights = Store.get('tiles.heights', {});
    if (isAwaited || !height || height === heights[name]) return;
    Store.set('tiles.heights', { ...heights, [name]: height });
  }, [name, isAwaited, height]);

  const kept = isAwaited ? (lastHeight(name) ?? expected) : 0;
  return (
    <Awaited value={setExpected}>
      <View style={[styles.place, { minHeight: kept }]}>
        <View
          style={styles.tile}
          // In a browser, what is hidden is 0 high.
          onLayout={({ nativeEvent: { layout } }) => layout.height && setHeight(layout.height)}
        >
          {children}
        </View>
        {kept > margin && height > 0 && height < 2 && (
          <Skeleton style={styles.skeleton}>
            <View style={[styles.card, { height: kept - margin }]} />
          </Skeleton>
        )}
      </View>
    </Awaited>
  );
}

/** A tile that is new to a room will be as high as it was in another. */
export function lastHeight(name: string) {
  const heights = Store.get('tiles.heights', {});
  const tile = name.slice(name.indexOf('/'));
  const elsewhere = Object.keys(heights).find((known) => known.endsWith(tile)) ?? '';
  return heights[name] ?? heights[elsewhere];
}

/**
 * For a tile that can't tell yet what it shows, or whether it shows at all. The height counts until the
 * tile has shown for the first time.
 */
export function useAwaited(isAwaited: boolean, height = 0) {
  const tell = useContext(Awaited);
  useLayoutEffect(() => tell(isAwaited ? height : undefined), [tell, isAwaited, height]);
}

const margin = 40;

const styles = StyleSheet.create({
  place: { alignSelf: 'stretch' },
  tile: { alignItems: 'center' },
  skeleton: { position: 'absolute', top: 25, left: 15 },
  card: { width: Dimensions.SCREEN_WIDTH - 30, borderRadius: 10 },
});
