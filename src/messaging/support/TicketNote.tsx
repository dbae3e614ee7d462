/*
 * Renders one sentence with a bold part, whose own leading and trailing spaces separate it from
 * the words around it.
 */
import { StyleSheet } from 'react-native';
import { Theme } from '../../account/Theme';
import { Text } from '../../ui/Text';

/** The text above the buttons that open the help desk. */
export function TicketNote() {
  // Read during the render, so the next render follows a changed theme.
  const color = { color: Theme.text('sub') };
  return (
    <Text style={color}>
      Once you open the Help Center below,
      <Text style={[styles.ticket, color]}> open a support ticket </Text>
      and we'll get back to you as soon as possible.
    </Text>
  );
}

const styles = StyleSheet.create({ ticket: { fontWeight: 'bold' } });
