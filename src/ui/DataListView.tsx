import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Dimensions } from './Dimensions';
import { Icon } from './Icon';
import { Loader } from './Loader';
import { RefreshControl } from './RefreshControl';
import { Styles } from './Styles';
import { Text } from './Text';

type Answer<Row> = (rows?: readonly Row[] | null) => void;

export interface DataListHandle {
  /** Loads the list anew, or a page of it. */
  fetchData(page?: number, onLoaded?: () => void): void;
}

interface Props<Row> extends Omit<Partial<FlatListProps<Row>>, 'data' | 'renderItem'> {
  /** Loads a page, counted from 1, and answers with its rows. */
  fetchData: (answer: Answer<Row>, page: number) => void;
  /** The list grows by a page when the member comes near its end. */
  paging?: boolean;
  renderRow: (row: Row, index: number) => ReactElement | null;
  renderHeader?: () => ReactElement;
  renderFooter?: () => ReactElement;
  emptyMessage?: string;
  /** "fontawesome|calendar" */
  emptyIconName?: string;
  /** Shows while the list loads. */
  emptyView?: ReactNode;
  ref?: Ref<DataListHandle>;
}

/** A list that loads its rows itself. */
export function DataListView<Row>({
  fetchData,
  paging = false,
  renderRow,
  renderHeader,
  renderFooter,
  emptyMessage = 'Nothing to show yet.',
  emptyIconName = 'pika|search',
  emptyView = <Loader />,
  ref,
  ...list
}: Props<Row>) {
  const [rows, setRows] = useState<readonly Row[]>();
  /** The last page that brought rows, and how often the list began anew. */
  const loaded = useRef({ page: 1, beginnings: 0 }).current;

  const load = (page = 1, onLoaded?: () => void) => {
    if (page === 1) {
      setRows(undefined);
      loaded.beginnings += 1;
    }
    const { beginnings } = loaded;
    const answer: Answer<Row> = (answered) => {
      const found = answered ?? [];
      const isWhole = page === 1 || !paging;
      const isNext = page === loaded.page + 1 && beginnings === loaded.beginnings;
      if (found.length && (isWhole || isNext)) {
        loaded.page = page;
        setRows((known = []) => (isWhole ? found : [...known, ...found]));
      } else {
        // The list stays as it is, but it has been loaded.
        setRows((known = []) => known);
      }
      onLoaded?.();
    };
    fetchData(answer, page);
  };
  useImperativeHandle(ref, () => ({ fetchData: load }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once; after that its owner says when
  useEffect(() => load(), []);

  if (!rows) return emptyView;
  if (!rows.length) {
    return (
      <View style={styles.empty}>
        <Icon spec={emptyIconName} size={50} color={Colors.disabledGray} style={styles.icon} />
        <Text style={{ color: Theme.isDefault() ? 'white' : Theme.text('sub') }}>
          {emptyMessage}
        </Text>
      </View>
    );
  }
  return (
    <FlatList
      style={[Styles.list.listView, styles.list]}
      ListHeaderComponent={renderHeader}
      ListFooterComponent={renderFooter}
      refreshControl={<RefreshControl refreshing={false} onRefresh={() => load()} />}
      initialNumToRender={3}
      // A few rows each frame, and two screens of them on each side: more would make scrolling stutter.
      maxToRenderPerBatch={3}
      updateCellsBatchingPeriod={16}
      windowSize={5}
      onEndReachedThreshold={500 / Dimensions.SCREEN_HEIGHT}
      onEndReached={() => paging && load(loaded.page + 1)}
      {...list}
      data={rows}
      renderItem={({ item, index }) => renderRow(item, index)}
    />
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: Colors.offWhite },
  empty: { alignItems: 'center', marginTop: 50 },
  icon: { marginBottom: 10 },
});
