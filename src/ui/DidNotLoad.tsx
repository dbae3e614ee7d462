import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Button } from './Button';
import { Text } from './Text';

interface Props {
  /** "The games" */
  what?: string;
  onRetry: () => void;
  /** Where the theme's own can't be read. */
  textColor?: string;
}

/** Stands in the place of what the servers did not give. */
export const DidNotLoad = ({ what = 'This list', onRetry, textColor = Theme.text() }: Props) => (
  <View style={styles.box}>
    <Text style={[styles.text, { color: textColor }]}>{what} did not load.</Text>
    <Button
      text="Try Again"
      buttonType={Colors.programButtonType()}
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
