import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Icon, type IconSpec } from '../ui/Icon';
import { Text } from '../ui/Text';

interface Props {
  icon: IconSpec;
  color: string;
  title: string;
  textColor?: string;
  children: ReactNode;
}

/** A large icon beside a heading and a text. */
export const InfoRow = ({ icon, color, title, textColor = 'black', children }: Props) => (
  <View style={styles.row}>
    <View style={styles.icon}>
      <Icon spec={icon} size={50} color={Colors.darkened(color, 3)} />
    </View>
    <View style={styles.texts}>
      <Text role="heading" style={[styles.title, { color: textColor }]}>
        {title}
      </Text>
      <Text style={[styles.text, { color: textColor }]}>{children}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20, marginVertical: 10 },
  icon: { width: 70, alignItems: 'center' },
  texts: { flex: 1, marginLeft: 10 },
  title: { fontSize: 16, fontWeight: 'bold' },
  text: { fontSize: 14, lineHeight: 20 },
});
