import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useHandle } from '../lib/rendering/useHandle';
import { Text } from '../ui/Text';

interface ToastHost {
  show(text: string, milliseconds?: number): void;
}

declare module '../lib/handles' {
  interface Handles {
    toast?: ToastHost;
  }
}

const opacity = 0.8;
const fadeIn = 250;
const fadeOut = 1000;

/** Shows a short note above the current screen: `handles.toast?.show('Saved')`. */
export function Toast() {
  const [text, setText] = useState('');
  const [visibility] = useState(() => new Animated.Value(0));

  const [host] = useState<ToastHost>(() => {
    const fade = (toValue: number, duration: number) =>
      Animated.timing(visibility, { toValue, duration, useNativeDriver: true });
    return {
      show(note, milliseconds = 500) {
        setText((shown) => join(shown, note));
        Animated.sequence([
          fade(opacity, fadeIn),
          Animated.delay(milliseconds),
          fade(0, fadeOut),
        ]).start(({ finished }) => finished && setText(''));
      },
    };
  });
  useHandle('toast', host);

  if (!text) return null;
  return (
    <Animated.View pointerEvents="none" style={[styles.toast, { opacity: visibility }]}>
      <Text style={styles.text}>{text}</Text>
    </Animated.View>
  );
}

/** A note that arrives while another one shows is added to it. */
const join = (shown: string, note: string) =>
  [...new Set([...shown.split('\n'), note])].filter(Boolean).slice(-3).join('\n');

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    bottom: 80,
    alignSelf: 'center',
    maxWidth: '85%',
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 6,
    backgroundColor: '#000',
  },
  text: { color: '#fff', textAlign: 'center' },
});
