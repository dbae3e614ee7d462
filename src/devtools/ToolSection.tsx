import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../account/Theme';
import { Text } from '../ui/Text';

/** A section of a tool page with rows or buttons. */
export const ToolSection = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.section}>
    <Text role="heading" style={[styles.title, { color: Theme.text() }]}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { alignSelf: 'stretch', alignItems: 'center', gap: 10, marginTop: 25, padding: 15 },
  title: { fontSize: 20, fontWeight: 'bold', textAlign: 'center' },
});
