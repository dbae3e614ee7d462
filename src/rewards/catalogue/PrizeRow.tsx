import { StyleSheet, View } from 'react-native';
import type { PrizeRecord } from '../records';
import { PrizeItem } from './PrizeItem';

interface Props {
  /** One or two prizes. */
  items: readonly PrizeRecord[];
  /** "shopping" offers them for money. */
  mode?: string;
}

/** Two prizes side by side. */
export const PrizeRow = ({ items: [first, second], mode }: Props) => (
  <View style={styles.row}>
    <View style={styles.half}>
      <PrizeItem item={first} mode={mode} />
    </View>
    <View style={styles.half}>{second && <PrizeItem item={second} mode={mode} />}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: 'white' },
  half: { flex: 1 },
});
