import { Fragment, type ReactNode, useEffect, useState } from 'react';

const batch = 10;

interface Props<Item> {
  items: readonly Item[];
  renderRow: (item: Item) => ReactNode;
}

/** Rows on a page that scrolls. The first are there at once, the others follow a few at a time. */
export function GrowingRows<Item>({ items, renderRow }: Props<Item>) {
  const [count, setCount] = useState(batch);
  const isWhole = count >= items.length;
  useEffect(() => {
    if (isWhole) return;
    const next = setTimeout(() => setCount(count + batch), 30);
    return () => clearTimeout(next);
  }, [count, isWhole]);

  return items.slice(0, count).map((item, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: rows have no state, and not all have an id
    <Fragment key={index}>{renderRow(item)}</Fragment>
  ));
}
