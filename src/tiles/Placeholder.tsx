/*
 * Draws a grey card as wide as the screen with a fixed caption. It takes no props and keeps no
 * state, so it looks the same everywhere.
 */
import { StyleSheet, View } from 'react-native';
import { Dimensions } from '../ui/Dimensions';
import { Text } from '../ui/Text';

/** Placeholder card of the content feed. */
export const Placeholder = () => (
  <View style={styles.box}>
    <Text style={styles.title}>Placeholder</Text>
  </View>
);

const styles = StyleSheet.create({
  box: { width: Dimensions.SCREEN_WIDTH, marginBottom: 1, padding: 30, backgroundColor: '#ddd' },
  title: { color: 'white', fontSize: 14, textAlign: 'center' },
});
