import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Dimensions } from './Dimensions';
import { Text } from './Text';

interface Props {
  labels: readonly string[];
  active: number;
  onPress: (index: number) => void;
}

/** The names of the pages. The open one is underlined. */
export function ViewPagerTabs({ labels, active, onPress }: Props) {
  const width = Dimensions.SCREEN_WIDTH / labels.length;
  return (
    <View role="tablist" style={styles.row} testID="VIEW PAGER TABS">
      {labels.map((label, index) => (
        <TouchableOpacity
          key={label}
          accessibilityRole="tab"
          aria-selected={index === active}
          activeOpacity={0.3}
          onPress={() => onPress(index)}
          style={[styles.tab, { width }]}
        >
          <Text style={index === active ? styles.active : styles.label}>{label}</Text>
        </TouchableOpacity>
      ))}
      <View style={[styles.underline, { width, left: width * active }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 55, flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: '#eee' },
  tab: { height: 55, alignItems: 'center', justifyContent: 'center' },
  label: { color: Colors.gray6 },
  active: { color: Colors.darkened(Colors.blue), fontWeight: 'bold' },
  underline: { position: 'absolute', bottom: 0, height: 4, backgroundColor: Colors.blue },
});
