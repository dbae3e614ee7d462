import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { Text } from '../ui/Text';

interface Props {
  number?: number | string;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Shows a player's number, such as "#7", in the upper right corner of a card. */
export const NumberBadge = ({ number, color = Colors.navyBlue, style }: Props) => (
  <View style={[styles.badge, { backgroundColor: Colors.readableBackground(color) }, style]}>
    <Text style={[styles.number, { color: Colors.textOn(color) }]}>#{number}</Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -10,
    right: -10,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: Colors.gold,
    borderRadius: 15,
  },
  number: { fontSize: 11, fontWeight: 'bold' },
});
