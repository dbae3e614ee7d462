import { StyleSheet } from 'react-native';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { Text } from '../ui/Text';

/** Shows developers their home feed and player id. */
export function DevHeader() {
  if (!Lib.Member.isDeveloper()) return null;
  const assignment = Lib.Mentorix.getFeedAssignment();
  const feed = assignment === 'n.unknown' ? '???' : assignment;
  return (
    <Text style={[styles.line, { color: Theme.text() }]}>
      {`HOME FEED ${feed}     PLAYER ID: ${Lib.Member.current.player_id}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { fontSize: 11, fontWeight: 'bold', textAlign: 'center' },
});
