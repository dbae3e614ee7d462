import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Text } from '../../ui/Text';

interface Props {
  first: string;
  /** The words in the contrast colour. */
  second: string;
}

/** A large heading such as "YOU DID IT!". */
export const TwoTones = ({ first, second }: Props) => (
  <View style={styles.row} role="heading" aria-label={`${first} ${second}`}>
    <Text style={[styles.word, Theme.textShadow(), { color: Theme.text() }]}>{first}</Text>
    <Text
      style={[
        styles.word,
        Theme.textShadow(),
        { color: Theme.text(Theme.isDefault() ? 'contrast' : 'title') },
      ]}
    >
      {second}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 10 },
  word: { fontSize: 40, fontWeight: 'bold', textAlign: 'center' },
});
