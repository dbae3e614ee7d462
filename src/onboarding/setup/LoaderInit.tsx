import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { replayClass } from '../../platform/sessionReplay';
import { Background } from '../../ui/Background';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';

interface Props {
  text?: string;
  /** An iPhone always has one. */
  showBackground?: boolean;
}

const bars = [0, 1, 2, 3, 4];
const beat = 400;

/** What the member sees while the app starts. */
export function LoaderInit({ text = 'Loading...', showBackground = false }: Props) {
  const splash = Trigger.fired['Program.set'] ? Assets.splashScreen() : '';
  const hasBackground = showBackground || Lib.Build.isIOS();
  return (
    <View style={styles.screen} {...replayClass('fs-unmask')}>
      <View style={styles.status} role="status">
        <View style={styles.bars}>
          {bars.map((bar) => (
            <Bar key={bar} delay={bar * (beat / 4)} />
          ))}
        </View>
        <Text style={[styles.text, { color: Colors.shadow }]}>{String(text)}</Text>
      </View>
      {hasBackground && (
        <Background
          image={splash}
          backgroundColor={Colors.offWhite}
          style={{ top: Lib.Build.isAndroid() ? -10 : 0 }}
        />
      )}
    </View>
  );
}

function Bar({ delay }: { delay: number }) {
  const height = useRef(new Animated.Value(0.3)).current;
  useEffect(() => {
    const stretch = (toValue: number) =>
      Animated.timing(height, { toValue, duration: beat, useNativeDriver: true });
    const dance = Animated.loop(Animated.sequence([stretch(1), stretch(0.3)]));
    const start = setTimeout(() => dance.start(), delay);
    return () => {
      clearTimeout(start);
      dance.stop();
    };
  }, [height, delay]);

  return (
    <Animated.View
      style={[styles.bar, { backgroundColor: Colors.shadow, transform: [{ scaleY: height }] }]}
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
