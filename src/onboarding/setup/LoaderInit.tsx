import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { replayClass } from '../../platform/sessionReplay';
import { Background } from '../../ui/Background';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';

const bars = [0, 1, 2, 3, 4];
const stretchTime = 400;

/** The loading page at the start. It has the same background as the first screen. */
export function LoaderInit({ text = 'Loading...' }: { text?: string }) {
  return (
    <View style={styles.screen} {...replayClass('fs-unmask')}>
      <View style={styles.status} role="status">
        <View style={styles.bars}>
          {bars.map((bar) => (
            <Bar key={bar} delay={bar * (stretchTime / 4)} />
          ))}
        </View>
        <Text style={[styles.text, { color: Theme.text() }]}>{String(text)}</Text>
      </View>
      {Lib.Program.ready() && <Background />}
    </View>
  );
}

function Bar({ delay }: { delay: number }) {
  const height = useRef(new Animated.Value(0.3)).current;
  useEffect(() => {
    const stretch = (toValue: number) =>
      Animated.timing(height, { toValue, duration: stretchTime, useNativeDriver: true });
    const animation = Animated.loop(Animated.sequence([stretch(1), stretch(0.3)]));
    const start = setTimeout(() => animation.start(), delay);
    return () => {
      clearTimeout(start);
      animation.stop();
    };
  }, [height, delay]);

  return (
    <Animated.View
      style={[styles.bar, { backgroundColor: Theme.text(), transform: [{ scaleY: height }] }]}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  status: {
    position: 'absolute',
    bottom: Dimensions.SCREEN_HEIGHT / 18,
    width: '100%',
    alignItems: 'center',
    zIndex: 1,
  },
  bars: { flexDirection: 'row', gap: 4, height: 36, marginBottom: 8 },
  bar: { width: 4, height: 36, borderRadius: 2 },
  text: { fontSize: 18 },
});
