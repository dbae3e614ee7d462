import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';

interface Props {
  /** Each entry gets a dot. */
  dots?: readonly unknown[];
  currentDot?: number;
  size?: number;
  /** The default is the edition's gold. */
  activeColor?: string;
  inactiveColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Shows as dots which of several slides is visible. */
export function CarouselDots({
  dots = [],
  currentDot = 0,
  size = 20,
  activeColor = '',
  inactiveColor = Colors.offWhite,
  containerStyle,
  testID = 'CarouselDots',
}: Props) {
  if (!dots.length) return <View />;
  return (
    <View style={[styles.row, containerStyle]} testID={testID}>
      {dots.map((_, index) => {
        const isCurrent = index === currentDot;
        const color = isCurrent ? activeColor || Colors.getGold() : inactiveColor || undefined;
        return (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: dots have no other identity
            key={index}
            style={{
              width: size,
              height: size,
              marginHorizontal: 5,
              borderRadius: size / 2,
              backgroundColor: color,
              opacity: isCurrent ? 1 : 0.3,
            }}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
