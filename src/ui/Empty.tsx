/*
 * Centres an icon and a message, with an optional button below, in a box half as high as the
 * window. Icon and message share one colour, which depends on the theme. The button appears only
 * when an action is given, and takes its text and press handler from it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { AwesomeButton } from './AwesomeButton';
import { Dimensions } from './Dimensions';
import { Icon, type IconSpec } from './Icon';
import { Text } from './Text';

interface Props {
  icon?: IconSpec;
  message?: string;
  /** For white backgrounds. The default suits the edition's colours. */
  textColor?: string;
  /** The button below the message, such as "Earn Points". */
  action?: { text: string; onPress: () => void };
  style?: StyleProp<ViewStyle>;
}

/** Says that a list or a screen is empty. */
export function Empty({
  icon = 'pika|search',
  message = 'Nothing to show yet.',
  textColor = '',
  action,
  style,
}: Props) {
  // With the default theme the caller's textColor has no effect. Otherwise it wins, and an empty
  // one falls back to the theme's secondary colour.
  const color = Theme.isDefault() ? Colors.offWhite : textColor || Theme.text('sub');
  return (
    <View style={[styles.box, style]}>
      <Icon spec={icon} size={50} color={color} style={styles.icon} />
      <Text style={[styles.message, { color }]}>{message}</Text>
      {action && (
        <AwesomeButton {...action} style={styles.button} containerStyle={styles.buttonContainer} />
      )}
    </View>
  );
}

/**
 * The height comes from the window's size at the start, so 800 gives a box of 400 even after a
 * rotation.
 */
const styles = StyleSheet.create({
  box: {
    height: Dimensions.SCREEN_HEIGHT / 2,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 30,
  },
  icon: { marginBottom: 10 },
  message: { fontSize: 18, textAlign: 'center' },
  button: { width: 220, height: 50 },
  buttonContainer: { marginTop: 25 },
});
