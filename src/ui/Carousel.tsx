import { Children, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { Dimensions } from './Dimensions';
import { Row } from './Row';
import { type SnapHandle, SnapScroll } from './SnapScroll';

interface CarouselHandle {
  snapToItem(index: number, isAnimated?: boolean): void;
}

interface Props<Item> {
  /** The widths of the carousel and of its slides. Narrower slides let their neighbours show. */
  sliderWidth?: number;
  itemWidth: number;
  /** The index of the first slide to show, or of the last one if there are fewer slides. */
  firstItem?: number;
  /** The slides, either as data with `renderItem`, or as `children`. */
  data?: readonly Item[];
  renderItem?: (slide: { item: Item; index: number }) => ReactNode;
  children?: ReactNode;
  /** Called when a different slide has come to rest. */
  onSnapToItem?: (index: number) => void;
  containerCustomStyle?: StyleProp<ViewStyle>;
  contentContainerCustomStyle?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<CarouselHandle>;
}

/** Slides side by side. One of them is always in the middle. */
export function Carousel<Item>({
  sliderWidth = Dimensions.SCREEN_WIDTH,
  itemWidth,
  firstItem = 0,
  data = [],
  renderItem,
  children,
  onSnapToItem,
  containerCustomStyle,
  contentContainerCustomStyle,
  testID,
  ref,
}: Props<Item>) {
  const slides = renderItem
    ? data.map((item, index) => ({ item, renderItem: () => renderItem({ item, index }) }))
    : Children.toArray(children).map((slide, item) => ({ item, renderItem: () => slide }));
  const first = Math.min(firstItem, Math.max(slides.length - 1, 0));
  const scroll = useRef<SnapHandle>(null);
  const offset = useRef(new Animated.Value(first * itemWidth)).current;

  useImperativeHandle(ref, () => ({
    snapToItem: (index, isAnimated) => scroll.current?.scrollTo(index, isAnimated),
  }));
  // The slides may arrive after the carousel is mounted.
  useEffect(() => scroll.current?.scrollTo(first, false), [first]);

  return (
    <SnapScroll
      ref={scroll}
      testID={testID}
      itemSize={itemWidth}
      inset={(sliderWidth - itemWidth) / 2}
      initialIndex={first}
      offset={offset}
      onSettle={onSnapToItem}
      style={[{ width: sliderWidth, flexGrow: 0 }, containerCustomStyle]}
      contentStyle={contentContainerCustomStyle}
    >
      {slides.map((slide, index) => {
        const interpolate = (sideValue: number) =>
          offset.interpolate({
            inputRange: [-1, 0, 1].map((step) => (index + step) * itemWidth),
            outputRange: [sideValue, 1, sideValue],
            extrapolate: 'clamp',
          });
        return (
          <Animated.View
            // biome-ignore lint/suspicious/noArrayIndexKey: slides have no other identity
            key={index}
            style={{ opacity: interpolate(0.75), transform: [{ scale: interpolate(0.94) }] }}
          >
            <Row<unknown> {...slide} />
          </Animated.View>
        );
      })}
    </SnapScroll>
  );
}
