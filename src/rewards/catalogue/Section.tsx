import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../ui/Text';

interface Props {
  title: string;
  text?: string;
  children?: ReactNode;
}

/** A heading with a text or other content below it. */
export const Section = ({ title, text, children }: Props) => (
  <View style={styles.section}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {text && <Text style={styles.text}>{text}</Text>}
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { alignSelf: 'stretch', marginTop: 20 },
  title: { marginBottom: 6, fontSize: 16, fontWeight: 'bold' },
  text: { fontSize: 14, lineHeight: 20 },
});
