import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import type { RedemptionRecord } from '../records';
import { nameOf, openOrder, pictureOf } from './orders';

interface Props {
  order: RedemptionRecord;
  /** Default: the name of the prize. */
  title?: string;
  subtitle?: string;
  onPress?: () => void;
  children?: ReactNode;
}

/** An order in a list. A press opens its details. */
export const OrderRow = ({
  order,
  title = nameOf(order),
  subtitle = '',
  onPress = () => openOrder(order),
  children,
}: Props) => (
  <Pressable role="button" style={[styles.card, Theme.shadow()]} onPress={onPress}>
    <Image source={{ uri: pictureOf(order) }} resizeMode="contain" style={styles.picture} />
    <View style={styles.texts}>
      <Text numberOfLines={3} style={styles.title}>
        {title}
      </Text>
      {subtitle !== '' && <Text style={styles.subtitle}>{subtitle}</Text>}
      {children}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 15,
    marginBottom: 10,
    padding: 15,
    borderRadius: 15,
    backgroundColor: Colors.offWhite,
  },
  picture: { width: 84, height: 70 },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 21, fontWeight: 'bold' },
  subtitle: { marginTop: 5, color: Colors.gray6, fontSize: 14, lineHeight: 19 },
});
