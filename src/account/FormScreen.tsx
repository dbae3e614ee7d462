import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from './Colors';

/** A white page that makes room for the keyboard; a tap beside a field still presses what it hits. */
export const FormScreen = ({ children }: { children: ReactNode }) => (
  <ScrollView
    automaticallyAdjustKeyboardInsets
    keyboardShouldPersistTaps="handled"
    // An iPhone's numeric keyboard has no key that closes it.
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
