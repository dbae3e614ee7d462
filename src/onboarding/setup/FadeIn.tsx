import { type ReactNode, useEffect, useRef } from 'react';
import { Animated } from 'react-native';

interface Props {
  /** While false, the children are invisible and can't be pressed, but still take up their space. */
  isShown?: boolean;
  children: ReactNode;
}

const rise = 10;

/** Lets its children fade in while they move up a little. */
export function FadeIn({ isShown = true, children }: Props) {
  const way = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    if (isShown) Animated.timing(way, { toValue: 1, duration: 500, useNativeDriver: true }).start();
    else way.setValue(0);
  }, [isShown, way]);

  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [0, -rise] });
  return (
    <Animated.View
      aria-hidden={!isShown}
      pointerEvents={isShown ? 'auto' : 'none'}
      style={{ opacity: way, transform: [{ translateY }] }}
    >
      {children}
    </Animated.View>
  );
}
