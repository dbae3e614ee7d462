/*
 * Draws a card whose icon straddles the upper edge, followed by the title, the subtitle and the
 * children. Parts that aren't given take no space. Half of `iconSize` is used twice, to lower the
 * card and to raise the icon, so both shifts must stay equal.
 */
import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Dimensions } from '../Dimensions';
import { SVG } from '../icons/SVG';
import type { IconName } from '../icons/SVGList';
import { Text } from '../Text';

interface Props {
  /** The name of an icon, or an element. It is on the upper edge of the card. */
  icon?: IconName | ReactElement;
  /** The height of the icon. */
  iconSize?: number;
  iconStyle?: StyleProp<ViewStyle>;
  title?: ReactNode;
  subtitle?: ReactNode;
  /**
   * It comes last in the list of styles, so a `marginTop` here replaces the space that is kept for
   * the icon.
   */
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

/** A tile as a pale card with an icon on its upper edge. */
export function CardTile({
  icon,
  iconSize = 80,
  iconStyle,
  title,
  subtitle,
  style,
  testID,
  children,
}: Props) {
  // With the default size of 80 this is 40: the card gets a top margin of 65 and the icon one of
  // -40. An element as icon needs a matching `iconSize`.
  const overhang = icon ? iconSize / 2 : 0;
  return (
    <View
      testID={testID}
      style={[styles.card, Theme.shadow(), { marginTop: 25 + overhang }, style]}
    >
      {icon && (
        <View style={[{ marginTop: -overhang }, iconStyle]}>
          {typeof icon === 'string' ? <SVG name={icon} size={iconSize} /> : icon}
        </View>
      )}
      {title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: Dimensions.SCREEN_WIDTH - 30,
    alignItems: 'center',
    marginBottom: 15,
    paddingHorizontal: 15,
    paddingBottom: 20,
    borderRadius: 10,
    backgroundColor: Colors.offWhite,
  },
  title: { marginTop: 10, fontSize: 26, lineHeight: 32, fontWeight: 'bold', textAlign: 'center' },
  subtitle: {
    marginVertical: 15,
    color: Colors.gray6,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
  },
});
