import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '../../account/Theme';
import { Dimensions } from '../Dimensions';
import { SVG } from '../icons/SVG';
import type { IconName } from '../icons/SVGList';
import { Text } from '../Text';

interface Props {
  /** The name of an icon, or an element. */
  icon?: IconName | ReactElement;
  iconSize?: number;
  title?: string;
  subtitle?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** The content. Its last element is usually a button. */
  children?: ReactNode;
}

/** A tile without a card: icon, title, subtitle and content are directly on the background of the room. */
export function PlainTile({
  icon,
  iconSize = 70,
  title,
  subtitle,
  style,
  testID,
  children,
}: Props) {
  return (
    <View testID={testID} style={[styles.tile, style]}>
      {typeof icon === 'string' ? <SVG name={icon} size={iconSize} style={styles.icon} /> : icon}
      {title && (
        <Text role="heading" style={[styles.title, { color: Theme.text() }, Theme.textShadow()]}>
          {title}
        </Text>
      )}
      {subtitle && <Text style={[styles.subtitle, { color: Theme.text('sub') }]}>{subtitle}</Text>}
      {children}
    </View>
  );
}

const width = Dimensions.SCREEN_WIDTH - 80;

const styles = StyleSheet.create({
  tile: { alignItems: 'center', marginHorizontal: 10, marginBottom: 25, padding: 15 },
  icon: { marginBottom: 10 },
  title: { width, fontSize: 28, lineHeight: 34, fontWeight: 'bold', textAlign: 'center' },
  subtitle: {
    width,
    marginTop: 10,
    marginBottom: 20,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
