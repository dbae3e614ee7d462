import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import type { ServerDataState } from '../../lib/server/useServerData';
import { Rows } from '../../ui/List';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { AppBattleEntryItem } from './AppBattleEntryItem';
import type { EntryRecord } from './records';

interface Props {
  entries: ServerDataState<readonly EntryRecord[]>;
  /** Returns the text of a row. The default is the title of the battle. */
  labelOf?: (entry: EntryRecord) => string;
  emptyMessage: string;
}

/** A page with a list of battle entries. */
export const EntryPage = ({ entries, labelOf, emptyMessage }: Props) => (
  <Page
    solid
    backgroundColor="white"
    onRefresh={entries.refresh}
    isRefreshing={entries.isRefreshing}
  >
    <Rows
      list={entries}
      renderRow={(entry) => <AppBattleEntryItem entry={entry} label={labelOf?.(entry)} />}
      empty={<Text style={styles.empty}>{emptyMessage}</Text>}
      textColor={Colors.gray6}
    />
  </Page>
);

const styles = StyleSheet.create({
  empty: { margin: 40, color: Colors.gray6, fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
