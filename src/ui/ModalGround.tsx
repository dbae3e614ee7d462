import { StyleSheet, type ViewProps } from 'react-native';
import { SettlingView } from './SettlingView';

/**
 * What a modal window stands on. A browser gives the focus to the first thing in the window that takes
 * it: here it lights nothing up, and the next one is the first button.
 */
export const ModalGround = ({ style, ...props }: ViewProps) => (
  <SettlingView tabIndex={-1} style={[styles.ground, style]} {...props} />
);

const styles = StyleSheet.create({
  ground: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
});
