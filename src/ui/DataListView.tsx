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
import { Icon } from './Icon';
import { Loader } from './Loader';
import { RefreshControl } from './RefreshControl';
import { Styles } from './Styles';
import { Text } from './Text';

export interface DataListHandle {
  /** Loads the list anew, or a page of it. */
  fetchData(page?: number): Promise<void>;
}

interface Props<Row> extends Omit<Partial<FlatListProps<Row>>, 'data' | 'renderItem'> {
  /** Loads a page, counted from 1; nothing when it does not come. */
  fetchData: (page: number) => Promise<readonly Row[] | null | undefined>;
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

const batch = 3;

/** A list that loads its rows itself. Each row is drawn when the member comes near it, and then stays. */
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
    const isNext = page === loaded.page + 1 && beginnings === loaded.beginnings;
    if (found.length && (isWhole || isNext)) {
      loaded.page = page;
      setRows((known = []) => (isWhole ? found : [...known, ...found]));
    } else {
      // The list stays as it is, but it has been loaded.
      setRows((known = []) => known);
    }
  };
  useImperativeHandle(ref, () => ({ fetchData: load }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once; after that its owner says when
  useEffect(() => {
    load();
  }, []);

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
  const goOn = () => {
    if (drawn < rows.length) setDrawn(drawn + batch);
    else if (paging) load(loaded.page + 1);
  };
  return (
    <FlatList
      style={[Styles.list.listView, styles.list]}
      // Elements, not components: an inline one would be another component at each drawing.
      ListHeaderComponent={renderHeader?.()}
      ListFooterComponent={renderFooter?.()}
      refreshControl={<RefreshControl refreshing={false} onRefresh={() => load()} />}
      // All rows that it is given: which ones, this list decides, and it takes none away.
      initialNumToRender={drawn}
      windowSize={Number.MAX_SAFE_INTEGER}
      removeClippedSubviews={false}
      // One screen ahead.
      onEndReachedThreshold={1}
      onEndReached={goOn}
      {...list}
      data={rows.slice(0, drawn)}
      renderItem={({ item, index }) => renderRow(item, index)}
    />
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: Colors.offWhite },
  empty: { alignItems: 'center', marginTop: 50 },
  icon: { marginBottom: 10 },
});
