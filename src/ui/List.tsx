import type { ReactElement, ReactNode, Ref } from 'react';
import {
  FlatList,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { isRecord } from '../lib/records/isRecord';
import type { ServerDataState } from '../lib/server/useServerData';
import { Background } from './Background';
import { DidNotLoad } from './DidNotLoad';
import { GrowingRows } from './GrowingRows';
import { Loader } from './Loader';
import { RefreshControl } from './RefreshControl';
import { Row } from './Row';
import { EndMark, Scroller } from './Scroller';

interface NoRowsProps {
  list: ServerDataState<unknown>;
  /** For a list without items: an `Empty` that says so. */
  empty?: ReactElement;
  /** Holds the place of the rows until they come, and that of the next page. */
  skeleton?: ReactElement;
  /** "The game": what tells that it did not load names it. */
  what?: string;
  /** Of what tells that the list did not load, where the theme's own can't be read. */
  textColor?: string;
}

interface RowsProps<Item> extends NoRowsProps {
  /** What `useServerData`, `useServerPages` or a hook of the owner gives. */
  list: ServerDataState<readonly Item[]>;
  renderRow: (item: Item) => ReactElement;
  empty: ReactElement;
}

interface ListProps<Item> extends RowsProps<Item> {
  header?: ReactElement;
  footer?: ReactElement;
  /** Of what scrolls. Rows keep their distance by margins: with a `gap` between them, all are drawn. */
  style?: StyleProp<ViewStyle>;
  onScroll?: ScrollViewProps['onScroll'];
  testID?: string;
  ref?: Ref<FlatList<Item>>;
}

/**
 * The body of a screen that shows a list of the servers. It can be pulled down, and tells a list that
 * did not load from an empty one.
 *
 *   <List list={useWinners()} renderRow={(winner) => <WinnerRow winner={winner} />} empty={…} />
 */
export function List<Item>({
  header,
  footer,
  style,
  onScroll,
  testID,
  ref,
  ...rows
}: ListProps<Item>) {
  const { data, refresh, isRefreshing } = rows.list;
  return (
    <View style={styles.page}>
      <FlatList
        ref={ref}
        testID={testID}
        data={data}
        keyExtractor={keyOf}
        renderItem={({ item, index }) => (
          <>
            <Row item={item} draw={rows.renderRow} />
            {/* The list draws its last row when the member comes near it. */}
            {index + 1 === data?.length && <NextPageMark list={rows.list} />}
          </>
        )}
        ListHeaderComponent={header}
        ListFooterComponent={
          <>
            {data?.length ? <NextPageSign {...rows} /> : null}
            {footer}
          </>
        }
        ListEmptyComponent={<NoRows {...rows} />}
        renderScrollComponent={(props) => <Scroller {...props} />}
        onScroll={onScroll}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
        contentContainerStyle={[styles.content, !data?.length && !header && styles.centred, style]}
        initialNumToRender={5}
        // A few rows each frame, and two screens of them on each side: with one, long lists end too early.
        maxToRenderPerBatch={3}
        windowSize={5}
      />
      <Background />
    </View>
  );
}

/** The same for a part of a page or tile. */
export const Rows = <Item,>(rows: RowsProps<Item>) =>
  rows.list.data?.length ? (
    <GrowingRows items={rows.list.data} renderRow={rows.renderRow} end={<NextPage {...rows} />} />
  ) : (
    <NoRows {...rows} />
  );

/** Stands where rows would: still loading, not loaded, or none. */
export function NoRows(rows: NoRowsProps): ReactNode {
  const { list, empty, skeleton = <Loader style={styles.loader} />, what, textColor } = rows;
  const { data, hasFailed, refresh, isRefreshing, more } = list;
  // What is looked for may come with the next page.
  if (data && more) return <NextPage {...rows} />;
  if (data) return empty;
  if (!hasFailed || isRefreshing) return skeleton;
  return <DidNotLoad what={what} onRetry={refresh} textColor={textColor} />;
}

const NextPage = (rows: NoRowsProps) => (
  <>
    <NextPageMark list={rows.list} />
    <NextPageSign {...rows} />
  </>
);

/** Loads the next page as soon as the member comes near it. After a failure the member decides. */
const NextPageMark = ({ list: { more } }: Pick<NoRowsProps, 'list'>) =>
  more && !more.hasFailed ? <EndMark onNear={more.load} /> : null;

/** Holds the place of the next page. */
function NextPageSign({ list: { more }, skeleton, textColor }: NoRowsProps) {
  if (!more) return null;
  if (!more.hasFailed) return skeleton ?? <Loader style={styles.next} />;
  return <DidNotLoad what="The rest" onRetry={more.load} textColor={textColor} />;
}

export const keyOf = (item: unknown, index: number) =>
  String((isRecord(item) && (item.id || item.slug)) || index);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, padding: 15, paddingBottom: 40 },
  centred: { justifyContent: 'center' },
  loader: { height: 300, backgroundColor: 'transparent' },
  next: { height: 80, backgroundColor: 'transparent' },
});
