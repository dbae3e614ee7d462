/*
 * Draws a star in a round badge; `style` comes last, so a caller can override its look as well as
 * its position.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { FontAwesome } from '../../ui/icons/FontAwesome';

/** Marks offers that count for today's bonus. */
export const StarBadge = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.badge, style]}>
    <FontAwesome name="star" size={13} color={Colors.yellow} />
  </View>
);

/**
 * A radius of half the width makes the box a circle. The border takes 3 points on each side,
 * leaving 18 for the star of 13.
 */
const styles = StyleSheet.create({
  badge: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.readableBackground(Colors.green),
    borderWidth: 3,
    borderColor: Colors.gold,
    borderRadius: 12,
  },
});
