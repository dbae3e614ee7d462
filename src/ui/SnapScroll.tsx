import {
  Children,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

export interface SnapHandle {
  scrollTo(index: number, isAnimated?: boolean): void;
}

interface Props {
  /** The width of each child, or its height if `vertical`. */
  itemSize: number;
  vertical?: boolean;
  /** The space before the first and after the last child, which lets them reach the middle. */
  inset?: number;
  initialIndex?: number;
  /** Follows the scroll position, in points. */
  offset?: Animated.Value;
  /** Called while scrolling. 1.5 is halfway from the second child to the third. */
  onMove?: (position: number) => void;
  /** Called when a different child has come to rest, but not after a jump to it. */
  onSettle?: (index: number) => void;
  /** Also calls `onSettle` when the same child comes to rest again after a movement. */
  settlesAgain?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
  ref?: Ref<SnapHandle>;
}

/** Scrolls from one child to the next, and never stops between two of them. */
export function SnapScroll({
  itemSize,
  vertical = false,
  inset = 0,
  initialIndex = 0,
  offset,
  onMove,
  onSettle,
  settlesAgain = false,
  style,
  contentStyle,
  testID,
  children,
  ref,
}: Props) {
  const scroll = useRef<ScrollView>(null);
  const start = useRef(initialIndex * itemSize).current;
  const settledIndex = useRef(initialIndex);
  const hasMoved = useRef(false);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef({ itemSize, onMove, onSettle });
  latest.current = { itemSize, onMove, onSettle };

  const scrollTo = (index: number, animated = true) => {
    if (!animated) settledIndex.current = index;
    const to = index * latest.current.itemSize;
    scroll.current?.scrollTo({ [vertical ? 'y' : 'x']: to, animated });
  };
  useImperativeHandle(ref, () => ({ scrollTo }));

  // Browsers need to be told the first position, and the position after a change of size.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the size changes
  useLayoutEffect(() => scrollTo(settledIndex.current, false), [itemSize]);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    // Browsers reset the scroll position of views that another screen hides.
    if (layoutMeasurement?.[vertical ? 'height' : 'width'] === 0) return;
    const { x, y } = contentOffset;
    const position = (vertical ? y : x) / latest.current.itemSize;
    latest.current.onMove?.(position);

    clearTimeout(restTimer.current);
    const index = Math.round(position);
    const isBetween = Math.abs(position - index) * latest.current.itemSize > 2;
    if (isBetween) hasMoved.current = settlesAgain;
    if (isBetween || (index === settledIndex.current && !hasMoved.current)) return;
    restTimer.current = setTimeout(() => {
      hasMoved.current = false;
      settledIndex.current = index;
      latest.current.onSettle?.(index);
    }, 60);
  };
  const [onScroll] = useState(() => {
    const contentOffset = { [vertical ? 'y' : 'x']: offset ?? new Animated.Value(start) };
    const mapping = [{ nativeEvent: { contentOffset } }];
    return Animated.event(mapping, { useNativeDriver: true, listener: handleScroll });
  });

  const size = vertical ? { height: itemSize } : { width: itemSize };
  const room = vertical ? { paddingVertical: inset } : { paddingHorizontal: inset };
  return (
    <Animated.ScrollView
      ref={scroll}
      testID={testID}
      horizontal={!vertical}
      nestedScrollEnabled
      snapToInterval={itemSize}
      disableIntervalMomentum={!vertical}
      decelerationRate="fast"
      contentOffset={vertical ? { x: 0, y: start } : { x: start, y: 0 }}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onMomentumScrollEnd={handleScroll}
      style={[vertical ? styles.vertical : styles.horizontal, style]}
      contentContainerStyle={[room, contentStyle]}
    >
      {Children.map(children, (child) => (
        <View style={[styles.item, !vertical && styles.stop, size]}>{child}</View>
      ))}
    </Animated.ScrollView>
  );
}

// Browsers snap by these styles, phones by `snapToInterval`.
const styles = StyleSheet.create({
  horizontal: { scrollSnapType: 'x mandatory' } as ViewStyle,
  vertical: { scrollSnapType: 'y mandatory' } as ViewStyle,
  item: { scrollSnapAlign: 'center' } as ViewStyle,
  stop: { scrollSnapStop: 'always' } as ViewStyle,
});
