/*
 * Draws a driver's round headshot, or an avatar of the same size without one, and a numbered
 * circle that overlaps its lower edge. The caller sets both diameters, and the radii follow from
 * them.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Avatar } from '../../ui/Avatar';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';

interface Props {
  headshot?: string | null;
  size: number;
  /** A number in a gold circle on the lower edge. */
  badge?: number | string | null;
  /**
   * The diameter of the circle. The text is half as high, so 60 gives a font size of 30.
   */
  badgeSize: number;
}

export const DriverPicture = ({ headshot, size, badge, badgeSize }: Props) => (
  <View style={styles.driver}>
    {headshot ? (
      <Image
        source={{ uri: headshot }}
        style={{ width: size, height: size }}
        imageStyle={{ borderRadius: size / 2 }}
      />
    ) : (
      <Avatar size={size} />
    )}
    <View
      style={[styles.badge, { width: badgeSize, height: badgeSize, borderRadius: badgeSize / 2 }]}
    >
      <Text style={[styles.number, { fontSize: badgeSize / 2 }]}>{badge}</Text>
    </View>
  </View>
);

/**
 * The negative margin pulls the circle 10 points up over the picture, whatever the two sizes are.
 */
const styles = StyleSheet.create({
  driver: { alignItems: 'center' },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -10,
    backgroundColor: Colors.gold2,
  },
  number: { color: 'white', fontWeight: 'bold' },
});
