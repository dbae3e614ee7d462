import { Pressable, StyleSheet } from 'react-native';
import { Theme } from '../../../account/Theme';
import { Ion } from '../../../ui/icons/Ion';

/** The back button for a screen that was opened within a step. */
export const Onboarding2Footer = ({ onBack }: { onBack: () => void }) => (
  <Pressable
    role="button"
    aria-label="Back to the step"
    onPress={onBack}
    style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
  >
    <Ion name="md-arrow-back" size={30} color={Theme.text('sub')} />
  </Pressable>
);

const styles = StyleSheet.create({
  bar: { alignSelf: 'stretch', height: 50, justifyContent: 'center', paddingHorizontal: 20 },
  pressed: { opacity: 0.5 },
});
