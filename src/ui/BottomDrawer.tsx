import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { Animated, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native';
import { Theme } from '../account/Theme';
import { Dimensions } from './Dimensions';
import { draggedTo, drawerPositions, overshoot, releasedTo } from './drawerMotion';

interface Corners {
  borderRadius?: number;
  borderTopLeftRadius?: number;
  borderTopRightRadius?: number;
  borderBottomLeftRadius?: number;
  borderBottomRightRadius?: number;
}

/** The rounded corners belong to the strip under the content. */
interface Props extends Corners {
  containerHeight: number;
  /** The distance between the content and the lower edge of the screen while the drawer is up. */
  offset?: number;
  /** The distance that the drawer moves down. The default is two thirds of its height. */
  downDisplay?: number;
  startUp?: boolean;
  backgroundColor?: string;
  roundedEdges?: boolean;
  shadow?: boolean;
  onExpand?: () => void;
  onCollapse?: () => void;
  children?: ReactNode;
  ref?: Ref<DrawerHandle>;
}

export interface DrawerHandle {
  expand(): void;
  collapse(): void;
}

const screenHeight = Dimensions.SCREEN_HEIGHT;
const stripHeight = overshoot(screenHeight);

/** A panel at the lower edge of the screen that members can pull up and push down. */
export function BottomDrawer({
  containerHeight,
  offset,
  downDisplay,
  startUp = false,
  backgroundColor = 'transparent',
  roundedEdges = true,
  shadow = false,
  onExpand,
  onCollapse,
  children,
  ref,
  ...corners
}: Props) {
  const positions = useRef(
    drawerPositions(screenHeight, { containerHeight, offset, downDisplay }),
  ).current;
  const current = useRef(startUp ? positions.up : positions.down);
  const top = useRef(new Animated.Value(current.current)).current;
  const latest = useRef({ onExpand, onCollapse });
  latest.current = { onExpand, onCollapse };

  const springTo = (toValue: number) => {
    current.current = toValue;
    Animated.spring(top, { toValue, useNativeDriver: true }).start();
  };
  const expand = () => {
    springTo(positions.up);
    latest.current.onExpand?.();
  };
  const collapse = () => {
    springTo(positions.down);
    latest.current.onCollapse?.();
  };
  useImperativeHandle(ref, () => ({ expand, collapse }));

  const pan = useRef(
    PanResponder.create({
      // Small movements are for the controls in the drawer.
      onMoveShouldSetPanResponderCapture: (_, { dx, dy, numberActiveTouches }) =>
        numberActiveTouches === 1 && (Math.abs(dx) > 5 || Math.abs(dy) > 5),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, { dy }) =>
        top.setValue(draggedTo(current.current, dy, positions.up, screenHeight)),
      onPanResponderRelease: (_, { dy }) => {
        const goal = releasedTo(current.current, dy, positions);
        if (goal === 'up') expand();
        else if (goal === 'down') collapse();
        else springTo(current.current);
      },
      // The system has taken over the gesture.
      onPanResponderTerminate: () => springTo(current.current),
    }),
  ).current;

  return (
    <Animated.View
      {...pan.panHandlers}
      style={[
        styles.drawer,
        { height: containerHeight + stripHeight, backgroundColor },
        roundedEdges && styles.rounded,
        shadow && Theme.shadow({}, true),
        { transform: [{ translateY: top }] },
      ]}
    >
      {children}
      <View style={[{ height: stripHeight }, corners]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  drawer: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: Dimensions.SCREEN_WIDTH,
    // Browsers would scroll the page or select text instead.
    touchAction: 'none',
    userSelect: 'none',
  } as ViewStyle,
  rounded: { borderTopLeftRadius: 25, borderTopRightRadius: 25 },
});
