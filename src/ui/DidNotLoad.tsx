import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Button } from './Button';
import { Text } from './Text';

interface Props {
  /** The subject of the sentence, such as "The games". */
  what?: string;
  onRetry: () => void;
  /** For backgrounds on which the theme's colour isn't readable. */
  textColor?: string;
}

/** Says that data didn't load, and offers to try again. */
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
