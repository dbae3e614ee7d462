import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Text } from '../../ui/Text';

/** Marks a battle that is running. */
export const AppBattleLiveBubble = () => (
  <View style={styles.pill}>
    <Text style={styles.text}>LIVE</Text>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    paddingVertical: 4,
    paddingHorizontal: 14,
    backgroundColor: Colors.hotPink,
    borderRadius: 20,
  },
  text: { color: 'white', fontSize: 14, fontWeight: 'bold' },
});
