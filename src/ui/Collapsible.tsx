import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';

interface Props {
  collapsed: boolean;
  /** The height that stays visible. */
  collapsedHeight?: number;
  children: ReactNode;
}

/** Content that can be collapsed to a part of its height. */
export function Collapsible({ collapsed, collapsedHeight = 0, children }: Props) {
  const [fullHeight, setFullHeight] = useState<number>();
  const openness = useRef(new Animated.Value(collapsed ? 0 : 1)).current;

  useEffect(() => {
    const toValue = collapsed ? 0 : 1;
    Animated.timing(openness, { toValue, duration: 250, useNativeDriver: false }).start();
  }, [openness, collapsed]);

  const folded = Math.min(collapsedHeight, fullHeight ?? collapsedHeight);
  const height = openness.interpolate({
    inputRange: [0, 1],
    outputRange: [folded, fullHeight ?? folded],
  });
  return (
    <Animated.View
      style={{ height: fullHeight || collapsed ? height : undefined, overflow: 'hidden' }}
    >
      {/* Positioned absolutely, so that the content keeps its own height. */}
      <View
        onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)}
        style={fullHeight || collapsed ? { position: 'absolute', left: 0, right: 0 } : undefined}
      >
        {children}
      </View>
    </Animated.View>
  );
}
