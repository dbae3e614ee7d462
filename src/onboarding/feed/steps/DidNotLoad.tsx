import { StyleSheet, View } from 'react-native';
import { Theme } from '../../../account/Theme';
import { Button } from '../../../ui/Button';
import { Text } from '../../../ui/Text';

/** Stands in the place of what a step needs and the server did not give. */
export const DidNotLoad = ({ what, onRetry }: { what: string; onRetry: () => void }) => (
  <View style={styles.box}>
    <Text style={[styles.text, { color: Theme.text() }]}>{what} did not load.</Text>
    <Button
      text="Try Again"
      buttonType="blue"
      size="small"
      style={styles.button}
      onPress={onRetry}
    />
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingVertical: 60 },
  text: { fontSize: 20, lineHeight: 26, textAlign: 'center' },
  button: { width: 150 },
});
