import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { SVG } from '../ui/icons/SVG';
import { Text } from '../ui/Text';

interface Props {
  value: number;
  size?: number;
  /** Defaults to the edition's colour. */
  color?: string;
  /** Adds a sunburst in the background. */
  sun?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Shows the value of a gift card in a circle. */
export function DollarValueBubble({
  value,
  size = 50,
  color,
  sun = false,
  containerStyle,
  testID = 'DollarValueBubble',
}: Props) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const background = Colors.readableBackground(color || Colors.primary());
  const textStyle = { color: Colors.textOn(background) };
  const offset = { top: -size / 5, right: -size / 5 };
  return (
    <View style={containerStyle} testID={testID}>
      {sun && <SVG name="sun_burst" size={size} style={[styles.sun, offset]} />}
      <View style={[styles.circle, circle, { backgroundColor: background }]}>
        <Text style={[styles.sign, textStyle]}>$</Text>
        <Text style={[styles.value, textStyle, { fontSize: value >= 10 ? 26 : 36 }]}>{value}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sun: { position: 'absolute' },
  circle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  sign: { marginTop: -2, fontSize: 18, fontWeight: 'bold' },
  value: { fontWeight: 'bold', letterSpacing: -2 },
});
