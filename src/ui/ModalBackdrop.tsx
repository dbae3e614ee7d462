import { StyleSheet, type ViewProps } from 'react-native';
import { SettlingView } from './SettlingView';

/**
 * The outermost view of a modal window. Browsers give the focus to the first element that takes it. Here,
 * this is the view itself, so no button is highlighted at first.
 */
export const ModalBackdrop = ({ style, ...props }: ViewProps) => (
  <SettlingView tabIndex={-1} style={[styles.backdrop, style]} {...props} />
);

const styles = StyleSheet.create({
  backdrop: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
});
