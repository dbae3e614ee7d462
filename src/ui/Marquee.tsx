import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, ScrollView, type StyleProp, type TextStyle, View } from 'react-native';
import { Text } from './Text';

interface Props {
  text: string;
  style?: StyleProp<TextStyle>;
  /** The time from one end of the text to the other, in milliseconds. */
  duration?: number;
  /** The pause at each end, in milliseconds. */
  delay?: number;
}

/** A line of text that moves back and forth if it is too long. */
export function Marquee({ text, style, duration = 4500, delay = 1000 }: Props) {
  const [placeWidth, setPlaceWidth] = useState(0);
  const [textWidth, setTextWidth] = useState(0);
  const shift = useRef(new Animated.Value(0)).current;
  const excess = placeWidth && Math.max(textWidth - placeWidth, 0);

  useEffect(() => {
    shift.setValue(0);
    if (!excess) return;
    const move = (toValue: number) =>
      Animated.timing(shift, {
        toValue,
        duration,
        delay,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: true,
      });
    const animation = Animated.loop(Animated.sequence([move(-excess), move(0)]));
    animation.start();
    return () => animation.stop();
  }, [shift, excess, duration, delay]);

  return (
    <View onLayout={({ nativeEvent }) => setPlaceWidth(nativeEvent.layout.width)}>
      {/* Only in a horizontal scroll view, a text gets its full width. */}
      <ScrollView horizontal scrollEnabled={false} showsHorizontalScrollIndicator={false}>
        <Animated.View
          onLayout={({ nativeEvent }) => setTextWidth(nativeEvent.layout.width)}
          style={{ transform: [{ translateX: shift }] }}
        >
          <Text style={style}>{text}</Text>
        </Animated.View>
      </ScrollView>
    </View>
  );
}
