import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Text } from '../../ui/Text';

/** Stands in for a tile that is still to be built: "fivek_a_day_2" reads "5K a day". */
export function PlaceholderTile({ name }: { name: string }) {
  const words = name.replace(/_\d+$/, '').replace('fivek', '5K').replaceAll('_', ' ');
  return (
    <View style={[styles.card, Theme.shadow({}, true)]} testID={`Placeholder ${name}`}>
      <Text style={styles.title}>{words.charAt(0).toUpperCase() + words.slice(1)}</Text>
      <Text style={styles.note}>Coming soon</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    marginHorizontal: 15,
    marginVertical: 7,
    padding: 16,
    borderRadius: 10,
    backgroundColor: '#fff',
  },
  title: { fontSize: 17, fontWeight: 'bold', color: '#333' },
  note: { fontSize: 14, color: '#777' },
});
