/*
 * Shows items in sections, each with a title and, where `group` is set, a further heading above
 * that title. `sections` supplies what is drawn, while `list` supplies the state of loading: its
 * refreshing flag and refresh function drive the pull-to-refresh control, and `ListStatus`
 * receives it when there is nothing to show. Each item is drawn through `Row`, so one that fails
 * doesn't take the others with it.
 */
import type { ComponentProps, ReactElement } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import type { ServerDataState } from '../lib/server/useServerData';
import { Background } from './Background';
import type { Section } from './inSections';
import { keyOf, type List, ListStatus } from './List';
import { RefreshControl } from './RefreshControl';
import { Row } from './Row';
import { SectionHeader } from './SectionHeader';

interface Props<Item>
  extends Pick<ComponentProps<typeof List>, 'empty' | 'skeleton' | 'header' | 'style' | 'testID'> {
  /**
   * Its data is not turned into rows here. The caller has to derive `sections` from it and keep
   * the two in step.
   */
  list: ServerDataState<unknown>;
  /** The items to show, in sections. */
  sections: readonly Section<Item>[];
  renderRow: (item: Item) => ReactElement;
}

/** A `List` with headings between its rows. */
export function SectionedList<Item>({
  list,
  sections,
  renderRow,
  empty,
  skeleton,
  header,
  style,
  testID,
}: Props<Item>) {
  // The content is centred only if there are neither sections nor a header, which puts the status
  // in the middle of the page. This relies on `flexGrow: 1` in `content`, without which there
  // would be no spare height to centre in.
  return (
    <View style={styles.page}>
      <SectionList<Item, Section<Item>>
        testID={testID}
        sections={sections}
        keyExtractor={keyOf}
        renderItem={({ item }) => <Row item={item} renderItem={renderRow} />}
        renderSectionHeader={({ section: { title, group } }) => (
          <View>
            {group && <SectionHeader style={styles.group}>{group}</SectionHeader>}
            <SectionHeader>{title}</SectionHeader>
          </View>
        )}
        ListHeaderComponent={header}
        ListEmptyComponent={<ListStatus list={list} empty={empty} skeleton={skeleton} />}
        refreshControl={<RefreshControl refreshing={list.isRefreshing} onRefresh={list.refresh} />}
        contentContainerStyle={[
          styles.content,
          !sections.length && !header && styles.centred,
          style,
        ]}
        keyboardShouldPersistTaps="handled"
        maxToRenderPerBatch={5}
        windowSize={5}
      />
      <Background />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 40 },
  centred: { justifyContent: 'center' },
  group: { backgroundColor: '#444', color: 'white' },
});
