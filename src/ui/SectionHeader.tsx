/*
 * Renders its children as one bold text on a light bar, with the role of a heading.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { Text } from './Text';

interface Props {
  /**
   * Merged after `bar`, so its keys win. `SectionedList` uses this to give its group headings a
   * dark bar with white text.
   */
  style?: StyleProp<TextStyle>;
  children: ReactNode;
}

/** The heading of a section of a list. */
export const SectionHeader = ({ style, children }: Props) => (
  <Text role="heading" style={[styles.bar, style]}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  bar: {
    paddingVertical: 6,
    paddingHorizontal: 15,
    backgroundColor: Colors.lightGray2,
    fontSize: 14,
    lineHeight: 18,
    fontWeight: 'bold',
  },
});
