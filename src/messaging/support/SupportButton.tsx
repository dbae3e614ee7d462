/*
 * Draws a round button above the content of its container and hands presses to Zendesk, which does
 * nothing until the help desk is initialized. The location is passed along for the caller's sake,
 * but startChat neither tracks nor uses it.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Ion } from '../../ui/icons/Ion';

/** A floating button at the bottom right of its container. It opens the member's support tickets. */
export const SupportButton = ({ location = 'support_button' }: { location?: string }) => (
  <Pressable
    role="button"
    aria-label="Contact Support"
    onPress={() => Lib.Zendesk.startChat(location)}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Ion name="ios-chatbubbles" size={28} color="white" />
  </Pressable>
);

/**
 * Half of this is the corner radius, so 56 gives a radius of 28 and a full circle.
 */
const size = 56;

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 15,
    bottom: 15,
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.readableBackground(Colors.blue),
    boxShadow: '0 4px 8px rgba(0, 0, 0, 0.3)',
  },
  pressed: { opacity: 0.7 },
});
