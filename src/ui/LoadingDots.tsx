import { useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from './Text';

interface Props {
  prepend?: string;
  style?: StyleProp<TextStyle>;
}

/** "Loading..." with dots that appear one by one. The text keeps its width. */
export function LoadingDots({ prepend = 'Loading', style }: Props) {
  const [count, setCount] = useState(0);

  useEffect(() => {
    const timer = setInterval(() => setCount((shown) => (shown + 1) % 4), 500);
    return () => clearInterval(timer);
  }, []);

  // Browsers remove ordinary spaces at the end.
  return <Text style={style}>{prepend + '.'.repeat(count).padEnd(3, '\u00a0')}</Text>;
}
