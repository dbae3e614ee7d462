import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Lib } from '../lib/Lib';

interface Props {
  /** Each page has a dot. */
  labels: readonly string[];
  active: number;
  onPress: (index: number) => void;
}

/** Dots above the lower edge of the pages. */
export const ViewPagerDots = ({ labels, active, onPress }: Props) => (
  <View style={styles.row}>
    {labels.map((label, index) => (
      <TouchableOpacity
        // biome-ignore lint/suspicious/noArrayIndexKey: dots have no other identity
        key={index}
        accessibilityRole="button"
        accessibilityLabel={label || `Page ${index + 1}`}
        activeOpacity={0.3}
        hitSlop={8}
        onPress={() => onPress(index)}
        style={[
          styles.dot,
          index === active && [styles.active, { borderColor: Lib.Program.colors(2) }],
        ]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -40,
  },
  dot: { width: 8, height: 8, marginHorizontal: 3, backgroundColor: '#ddd', borderRadius: 5 },
  active: { backgroundColor: 'white', borderWidth: 1 },
});
