import { type ReactElement, useEffect, useRef, useState } from 'react';
import { PanResponder, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

interface Row<Item> {
  item: Item;
  index: number;
  isDragged: boolean;
  /** Starts to drag the row. Call it after a long press. */
  drag: () => void;
}

interface Props<Item> {
  data: readonly Item[];
  keyOf: (item: Item) => string;
  rowHeight: number;
  renderRow: (row: Row<Item>) => ReactElement;
  /** Called with the whole new order when the member drops a row. */
  onMoveEnd: (data: Item[]) => void;
}

interface Drag {
  from: number;
  to: number;
  distance: number;
}

// While a row is dragged in the outer 5 % of the list, the list scrolls by itself.
const edge = 0.05;
const scrollStep = 6;
const scrollTime = 16;

/** A list whose rows can be dragged to change their order. */
export function DraggableList<Item>(props: Props<Item>) {
  const { data, keyOf, rowHeight, renderRow } = props;
  const [drag, setDrag] = useState<Drag>();
  const frame = useRef<View>(null);
  const list = useRef<ScrollView>(null);
  const view = useRef({ top: 0, height: 0, offset: 0 }).current;
  const hand = useRef({ distance: 0, pageY: 0, offset: 0 }).current;

  // The gesture's handlers are created once, so they read the latest props from a ref.
  const latest = useRef({ props, drag });
  latest.current = { props, drag };
  const updateDrag = (next?: Drag) => {
    latest.current.drag = next;
    setDrag(next);
  };

  const startDrag = (index: number) => {
    Object.assign(hand, { distance: 0, pageY: 0, offset: view.offset });
    updateDrag({ from: index, to: index, distance: 0 });
  };
  /** Keeps the dragged row under the finger while the list scrolls. */
  const follow = () => {
    const { props: current, drag: dragged } = latest.current;
    if (!dragged) return;
    const distance = hand.distance + view.offset - hand.offset;
    const index = dragged.from + Math.round(distance / current.rowHeight);
    const to = Math.max(0, Math.min(current.data.length - 1, index));
    updateDrag({ ...dragged, distance, to });
  };
  const endDrag = () => {
    const { props: current, drag: dragged } = latest.current;
    updateDrag(undefined);
    if (dragged && dragged.from !== dragged.to)
      current.onMoveEnd(moved(current.data, dragged.from, dragged.to));
  };

  const { panHandlers } = useRef(
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: () => Boolean(latest.current.drag),
      onPanResponderMove(event, { dy }) {
        Object.assign(hand, { distance: dy, pageY: event.nativeEvent.pageY });
        follow();
      },
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: endDrag,
      onPanResponderTerminate: endDrag,
    }),
  ).current;

  const isDragging = drag !== undefined;
  useEffect(() => {
    if (!isDragging) return;
    const timer = setInterval(() => {
      // The position of the finger is unknown until it moves.
      if (!hand.pageY) return;
      const relativeY = (hand.pageY - view.top) / view.height;
      const step = relativeY < edge ? -scrollStep : relativeY > 1 - edge ? scrollStep : 0;
      if (step) list.current?.scrollTo({ y: view.offset + step, animated: false });
    }, scrollTime);
    return () => clearInterval(timer);
  }, [isDragging, hand, view]);

  const measure = () =>
    frame.current?.measureInWindow((_x, top, _width, height) =>
      Object.assign(view, { top, height }),
    );

  return (
    <View ref={frame} style={styles.frame} onLayout={measure}>
      <ScrollView
        ref={list}
        scrollEnabled={!drag}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          view.offset = nativeEvent.contentOffset.y;
          follow();
        }}
      >
        {/* If a row was held but not moved, the gesture never starts, and only these events end the drag. */}
        <View {...panHandlers} onTouchEnd={endDrag} onPointerUp={endDrag} style={unselectable}>
          {data.map((item, index) => (
            <View
              key={keyOf(item)}
              style={{
                height: rowHeight,
                zIndex: drag?.from === index ? 1 : 0,
                transform: [{ translateY: offsetOf(index, rowHeight, drag) }],
              }}
            >
              {renderRow({
                item,
                index,
                isDragged: drag?.from === index,
                drag: () => startDrag(index),
              })}
            </View>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

/** Returns how far a row moves to make space for the dragged one. */
function offsetOf(index: number, rowHeight: number, drag?: Drag) {
  if (!drag) return 0;
  const { from, to, distance } = drag;
  if (index === from) return distance;
  if (index > from && index <= to) return -rowHeight;
  return index < from && index >= to ? rowHeight : 0;
}

function moved<Item>(data: readonly Item[], from: number, to: number) {
  const others = data.filter((_, index) => index !== from);
  return [...others.slice(0, to), data[from] as Item, ...others.slice(to)];
}

// Browsers would select text under the mouse and end the drag.
const unselectable = { userSelect: 'none' } as ViewStyle;

const styles = StyleSheet.create({ frame: { flex: 1 } });
