import { StyleSheet } from 'react-native';
import { Card } from '../../rewards/catalogue/Card';
import { PlainTile } from '../../tiles/PlainTile';
import { useAwaited } from '../../tiles/TilePlace';
import { Text } from '../../ui/Text';
import { useMyEntries } from './battleData';
import { EntryList } from './EntryList';
import { ListSkeleton } from './ListSkeleton';

/** How the member did in recent battles. */
export function AppBattleEntriesTile() {
  const { data: entries } = useMyEntries();
  useAwaited(!entries);
  return (
    <PlainTile
      title="My Battles"
      subtitle="Your top scores from recent battles."
      testID="AppBattleEntriesTile"
    >
      {!entries && <ListSkeleton />}
      {entries?.length === 0 && (
        <Card>
          <Text style={styles.empty}>
            No battles found. Join a battle and see your results here.
          </Text>
        </Card>
      )}
      {entries && entries.length > 0 && <EntryList entries={entries} format="date" />}
    </PlainTile>
  );
}

const styles = StyleSheet.create({
  empty: { padding: 20, fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
