import { type ReactElement, useRef, useState } from 'react';
import { PanResponder, ScrollView, View } from 'react-native';

interface Row<Item> {
  item: Item;
  index: number;
  isDragged: boolean;
  /** Takes hold of the row: call it from a long press. */
  drag: () => void;
}

interface Props<Item> {
  data: readonly Item[];
  keyOf: (item: Item) => string;
  rowHeight: number;
  renderRow: (row: Row<Item>) => ReactElement;
  /** Gets the whole new order when the member lets go of a row. */
  onMoveEnd: (data: Item[]) => void;
}

interface Drag {
  from: number;
  to: number;
  distance: number;
}

// While a row is held in the outer 5 % of the list, the list scrolls by this much.
const edge = 0.05;
const scrollStep = 12;

/** A list that the member brings in order by dragging its rows. */
export function DraggableList<Item>(props: Props<Item>) {
  const { data, keyOf, rowHeight, renderRow } = props;
  const [drag, setDrag] = useState<Drag>();
  const latest = useRef({ props, drag });
  latest.current = { props, drag };
  const list = useRef<ScrollView>(null);
  const scroll = useRef({ offset: 0, height: 0, top: 0 }).current;

  const move = (distance: number, pageY: number) => {
    const { props: current, drag: held } = latest.current;
    if (!held) return;
    const inList = (pageY - scroll.top) / scroll.height;
    if (inList < edge || inList > 1 - edge) {
      list.current?.scrollTo({
        y: scroll.offset + (inList < edge ? -scrollStep : scrollStep),
        animated: false,
      });
    }
    const rows = Math.round(distance / current.rowHeight);
    const to = Math.max(0, Math.min(current.data.length - 1, held.from + rows));
    setDrag({ ...held, distance, to });
  };
  const drop = () => {
    const { props: current, drag: held } = latest.current;
    setDrag(undefined);
    if (held && held.from !== held.to) current.onMoveEnd(moved(current.data, held.from, held.to));
  };

  const hand = useRef(
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: () => Boolean(latest.current.drag),
      onPanResponderMove: (event, { dy }) => move(dy, event.nativeEvent.pageY),
      onPanResponderRelease: drop,
      onPanResponderTerminate: drop,
    }),
  ).current;

  return (
    <ScrollView
      ref={list}
      scrollEnabled={!drag}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        scroll.offset = nativeEvent.contentOffset.y;
      }}
      onLayout={({ nativeEvent }) => {
        scroll.height = nativeEvent.layout.height;
        scroll.top = nativeEvent.layout.y;
      }}
    >
      <View {...hand.panHandlers} onTouchEnd={drop}>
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
              drag: () => setDrag({ from: index, to: index, distance: 0 }),
            })}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

/** The other rows make room for the one in the member's hand. */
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
