import { type ReactNode, useState } from 'react';
import { Row } from './Row';
import { EndMark } from './Scroller';

interface Props<Item> {
  items: readonly Item[];
  renderRow: (item: Item) => ReactNode;
  /** An element below the last row. */
  end?: ReactNode;
}

/** Rows on a scrolling page. More rows are rendered as the member scrolls down. */
export function GrowingRows<Item>({ items, renderRow, end }: Props<Item>) {
  const { near, mark } = useNearItems(items);
  return (
    <>
      {near.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rows have no state, and not all have an id
        <Row key={index} item={item} renderItem={renderRow} />
      ))}
      {mark ?? end}
    </>
  );
}

/** Returns the items to render so far, and a `mark` to put below them. More items follow when it comes near. */
export function useNearItems<Item>(items: readonly Item[], batch = 10) {
  const [count, setCount] = useState(batch);
  return {
    near: items.slice(0, count),
    mark: count < items.length ? <EndMark onNear={() => setCount(count + batch)} /> : undefined,
  };
}
