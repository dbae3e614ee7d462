/*
 * Draws an underlined, pressable text with the role of a link, which steps place below their main
 * button.
 */
import { StyleSheet } from 'react-native';
import { Theme } from '../../account/Theme';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';

interface Props {
  text: string;
  testID?: string;
  onPress: () => void;
}

/** The link that skips a step. */
export const SkipLink = ({ text, testID, onPress }: Props) => (
  <Text
    role="link"
    testID={testID}
    onPress={onPress}
    style={[styles.link, { color: Theme.text() }]}
  >
    {text}
  </Text>
);

/**
 * The limit wraps a long text 30 short of each edge when centred, and the padding makes the area
 * to press taller.
 */
const styles = StyleSheet.create({
  link: {
    maxWidth: Dimensions.SCREEN_WIDTH - 60,
    paddingVertical: 10,
    fontSize: 16,
    fontWeight: 'bold',
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
});
