import {
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';
import { Theme } from '../account/Theme';
import { isRecord } from '../lib/isRecord';
import { useLive } from '../lib/useLive';
import { Icon, type IconSpec } from './Icon';
import { Loader } from './Loader';
import { RefreshControl } from './RefreshControl';
import { Row } from './Row';
import { Text } from './Text';

export interface DataListHandle {
  /** Loads the list anew, or a page of it. */
  fetchData(page?: number): Promise<void>;
}

interface Props<Row> extends Omit<ScrollViewProps, 'children' | 'onLayout' | 'onScroll'> {
  /** Loads a page, counted from 1; nothing when it does not come. */
  fetchData: (page: number) => Promise<readonly Row[] | null | undefined>;
  /** The list grows by a page when the member comes near its end. */
  paging?: boolean;
  renderRow: (row: Row, index: number) => ReactNode;
  /** Stays while the list loads anew, so a field in it can ask for other rows with every letter. */
  renderHeader?: () => ReactElement;
  renderFooter?: () => ReactElement;
  emptyMessage?: string;
  emptyIconName?: IconSpec;
  /** Shows while the list loads. */
  emptyView?: ReactNode;
  ref?: Ref<DataListHandle>;
}

const batch = 3;

/**
 * A list that loads its rows itself. Each row is drawn when the member comes near it, and then stays.
 * For what must outlast the screen, take `useServerData` or `useServerPages` instead.
 */
export function DataListView<Row>({
  fetchData,
  paging = false,
  renderRow,
  renderHeader,
  renderFooter,
  emptyMessage = 'Nothing to show yet.',
  emptyIconName = 'pika|search',
  emptyView = <Loader />,
  style,
  ref,
  ...list
}: Props<Row>) {
  const [rows, setRows] = useState<readonly Row[]>();
  const [drawn, setDrawn] = useState(batch);
  /** The last page that brought rows, and how often the list began anew. */
  const loaded = useRef({ page: 1, beginnings: 0 }).current;

  const load = async (page = 1) => {
    if (page === 1) {
      setRows(undefined);
      setDrawn(batch);
      loaded.beginnings += 1;
    }
    const { beginnings } = loaded;
    const found = (await fetchData(page)) ?? [];
    const isWhole = page === 1 || !paging;
    const isNext = isWhole || page === loaded.page + 1;
    if (beginnings !== loaded.beginnings || !isNext) return;
    if (found.length) loaded.page = page;
    setRows((known = []) => (isWhole && found.length ? found : join(known, found)));
  };
  useImperativeHandle(ref, () => ({ fetchData: load }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once; after that its owner says when
  useEffect(() => {
    load();
  }, []);

  const { onRowsLayout, ...watch } = useNearEnd(() => {
    if (!rows?.length) return;
    // Beyond the last row too: the next page then goes on by itself.
    setDrawn(drawn + batch);
    if (paging && drawn >= rows.length) load(loaded.page + 1);
  });

  const isOnList = renderHeader !== undefined;
  const instead = rows ? (
    <View style={styles.empty}>
      <Icon spec={emptyIconName} size={50} color={Theme.text('sub')} style={styles.icon} />
      <Text style={{ color: Theme.text('sub') }}>{emptyMessage}</Text>
    </View>
  ) : (
    emptyView
  );
  if (!rows?.length && !isOnList) return instead;
  return (
    <ScrollView
      refreshControl={<RefreshControl refreshing={false} onRefresh={() => load()} />}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      {...list}
      {...watch}
      style={[styles.list, style]}
    >
      {renderHeader?.()}
      {rows?.length ? (
        <View key={loaded.beginnings} onLayout={onRowsLayout}>
          {rows.slice(0, drawn).map((row, index) => (
            <Drawn key={`${idOf(row) ?? index}`} row={row} index={index} renderRow={renderRow} />
          ))}
        </View>
      ) : (
        instead
      )}
      {renderFooter?.()}
    </ScrollView>
  );
}

interface DrawnProps<Row> {
  row: Row;
  index: number;
  renderRow: (row: Row, index: number) => ReactNode;
}

/** Spares the rows that stand already when others join them. */
const Drawn = memo(({ row, index, renderRow }: DrawnProps<unknown>) => {
  useLive();
  return <Row draw={() => renderRow(row, index)} />;
}) as <Row>(props: DrawnProps<Row>) => ReactElement;

/** Tells when the last row is less than a screen away: once for each length, and at each return. */
function useNearEnd(onNear: () => void) {
  const place = useRef({ height: 0, top: 0, end: 0, told: 0 }).current;
  const move = (to: Partial<typeof place>) => {
    Object.assign(place, to);
    const isNear = place.height > 0 && place.end - place.top < 2 * place.height;
    if (isNear && place.told !== place.end) onNear();
    place.told = isNear ? place.end : 0;
  };
  return {
    scrollEventThrottle: 50,
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => move({ height: layout.height }),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      move({ top: nativeEvent.contentOffset.y }),
    // Other rows may end where the former ones did.
    onRowsLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      move({ end: layout.y + layout.height, told: 0 }),
  };
}

/** A row may move to the next page while the member reads this one. */
const join = <Row,>(known: readonly Row[], found: readonly Row[]) => [
  ...new Map([...known, ...found].map((row) => [idOf(row) ?? row, row])).values(),
];

const idOf = (row: unknown) => (isRecord(row) ? row.id : undefined);

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: 40 },
  empty: { alignItems: 'center', marginTop: 50 },
  icon: { marginBottom: 10 },
});
