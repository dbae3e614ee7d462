import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../ui/Skeleton';

interface Props {
  /** The number of rows in each of the two sections. */
  rows: number;
  rowHeight: number;
  /** The size of the pictures. Those of players are round. */
  picture: { size: number; isRound?: boolean };
}

/** The placeholder for a list of players or teams in sections. */
export function SectionsSkeleton({ rows, rowHeight, picture: { size, isRound } }: Props) {
  const picture = { width: size, height: size, borderRadius: isRound ? size / 2 : 5 };
  return (
    <Skeleton>
      {['first', 'second'].map((section) => (
        <View key={section}>
          <View style={styles.heading} />
          {Array.from({ length: rows }, (_, row) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the placeholders never change
            <View key={row} style={[styles.row, { height: rowHeight }]}>
              <View style={picture} />
              <View style={styles.texts}>
                <View style={styles.name} />
                <View style={styles.detail} />
              </View>
              <View style={styles.number} />
            </View>
          ))}
        </View>
      ))}
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  heading: { height: 30 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 15, paddingHorizontal: 15 },
  texts: { flex: 1 },
  name: { width: '70%', height: 18, borderRadius: 5 },
  detail: { width: '40%', height: 12, marginTop: 8, borderRadius: 5 },
  number: { width: 40, height: 20, borderRadius: 5 },
});
