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

interface ListStatusProps {
  list: ServerDataState<unknown>;
  /** An `Empty` for a list without items. */
  empty?: ReactElement;
  /** Shows while the rows or the next page are loading. */
  skeleton?: ReactElement;
  /** The subject of the message that the list didn't load, such as "The game". */
  what?: string;
  /** The colour of that message, for backgrounds on which the theme's colour isn't readable. */
  textColor?: string;
}

interface RowsProps<Item> extends ListStatusProps {
  /** The result of `useServerData`, `useServerPages` or a hook that uses them. */
  list: ServerDataState<readonly Item[]>;
  renderRow: (item: Item) => ReactElement;
  empty: ReactElement;
}

interface ListProps<Item> extends RowsProps<Item> {
  header?: ReactElement;
  footer?: ReactElement;
  /** The style of the scrolling content. Put margins on the rows, because a `gap` would render all of them at once. */
  style?: StyleProp<ViewStyle>;
  onScroll?: ScrollViewProps['onScroll'];
  testID?: string;
  ref?: Ref<FlatList<Item>>;
}

/**
 * The body of a screen that shows a list from a server. It can be pulled to refresh, and shows different
 * messages for a list that didn't load and for an empty one.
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
            <Row item={item} renderItem={rows.renderRow} />
            {/* The last row is rendered when the member comes near it. */}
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
        ListEmptyComponent={<ListStatus {...rows} />}
        renderScrollComponent={(props) => <Scroller {...props} />}
        onScroll={onScroll}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
        contentContainerStyle={[styles.content, !data?.length && !header && styles.centred, style]}
        initialNumToRender={5}
        // With only one screen of rendered rows on each side, fast scrolling reaches an empty area.
        maxToRenderPerBatch={3}
        windowSize={5}
      />
      <Background />
    </View>
  );
}

/** The same as `List`, for a part of a page or tile. */
export const Rows = <Item,>(rows: RowsProps<Item>) =>
  rows.list.data?.length ? (
    <GrowingRows items={rows.list.data} renderRow={rows.renderRow} end={<NextPage {...rows} />} />
  ) : (
    <ListStatus {...rows} />
  );

/** Shows in place of rows that they are loading, didn't load, or that there are none. */
export function ListStatus(rows: ListStatusProps): ReactNode {
  const { list, empty, skeleton = <Loader style={styles.loader} />, what, textColor } = rows;
  const { data, hasFailed, refresh, isRefreshing, more } = list;
  // The rows that the member searches for may be on the next page.
  if (data && more) return <NextPage {...rows} />;
  if (data) return empty;
  if (!hasFailed || isRefreshing) return skeleton;
  return <DidNotLoad what={what} onRetry={refresh} textColor={textColor} />;
}

const NextPage = (rows: ListStatusProps) => (
  <>
    <NextPageMark list={rows.list} />
    <NextPageSign {...rows} />
  </>
);

/** Loads the next page when the member comes near it. After a failure, the member has to press "Try Again". */
const NextPageMark = ({ list: { more } }: Pick<ListStatusProps, 'list'>) =>
  more && !more.hasFailed ? <EndMark onNear={more.load} /> : null;

/** Shows that the next page is loading or didn't load. */
function NextPageSign({ list: { more }, skeleton, textColor }: ListStatusProps) {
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
