import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from './Colors';

/** A white page that makes room for the keyboard. Buttons can be pressed while the keyboard is open. */
export const FormScreen = ({ children }: { children: ReactNode }) => (
  <ScrollView
    automaticallyAdjustKeyboardInsets
    keyboardShouldPersistTaps="handled"
    // The numeric keyboard of an iPhone has no key to close it.
    keyboardDismissMode="interactive"
    style={styles.page}
    contentContainerStyle={styles.content}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.offWhite },
  content: { padding: 20, paddingBottom: 60 },
});
