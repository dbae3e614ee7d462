import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';

interface Props {
  subtitle?: string | null;
  title?: string | null;
  body?: ReactNode;
  /** The address of the picture on the right. */
  picture?: string | null;
  style?: StyleProp<ViewStyle>;
  /** The content below the texts. */
  children?: ReactNode;
}

export const slideWidth = Dimensions.SCREEN_WIDTH - 60;

/** The frame of all promotions: a white card with texts in the edition's colours and a picture. */
export function PromoSlide({ subtitle, title, body, picture, style, children }: Props) {
  const [color, accent] = Lib.Program.colors();
  const size = Lib.Device.isSmallerDevice() ? 100 : 140;
  return (
    <View style={[styles.slide, style]}>
      <View style={styles.texts}>
        {subtitle && <Text style={[styles.subtitle, { color: darker(accent) }]}>{subtitle}</Text>}
        {title && (
          <Text numberOfLines={2} style={[styles.title, { color }]}>
            {title}
          </Text>
        )}
        {body && (
          <Text numberOfLines={4} style={[styles.body, { color }]}>
            {body}
          </Text>
        )}
        {children}
      </View>
      {picture && (
        <Image
          source={{ uri: picture }}
          resizeMode="contain"
          style={[styles.picture, { width: size, height: size }]}
        />
      )}
    </View>
  );
}

/** The second colour of many editions is too light for small texts on white. */
const darker = (color = '') => Colors.transformByLuminence(color, -0.45);

const styles = StyleSheet.create({
  slide: {
    width: slideWidth,
    height: 200,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: 5,
    backgroundColor: Colors.offWhite,
  },
  texts: { flex: 1, paddingLeft: 20, paddingRight: 10 },
  subtitle: { marginBottom: 6, fontSize: 12, fontWeight: 'bold' },
  title: { fontSize: 20, lineHeight: 24 },
  body: { marginTop: 6, fontSize: 12, lineHeight: 16 },
  picture: { marginRight: 15 },
});
