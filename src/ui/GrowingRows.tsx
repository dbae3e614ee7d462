import { type ReactNode, useState } from 'react';
import { Row } from './Row';
import { EndMark } from './Scroller';

const batch = 10;

interface Props<Item> {
  items: readonly Item[];
  renderRow: (item: Item) => ReactNode;
  /** Stands below the last row. */
  end?: ReactNode;
}

/** Rows on a page that scrolls: as many as the member has come near to. */
export function GrowingRows<Item>({ items, renderRow, end }: Props<Item>) {
  const [count, setCount] = useState(batch);
  return (
    <>
      {items.slice(0, count).map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rows have no state, and not all have an id
        <Row key={index} draw={() => renderRow(item)} />
      ))}
      {count < items.length ? <EndMark onNear={() => setCount(count + batch)} /> : end}
    </>
  );
}
