import type { ReactNode } from 'react';
import { Boundary } from './Boundary';

interface Props<Item> {
  item: Item;
  renderItem: (item: Item) => ReactNode;
}

/** A row of a list. If it fails to render, it is left out, and the other rows stay. */
export const Row = <Item,>({ item, renderItem }: Props<Item>) => (
  <Boundary resetKey={item} fallback={() => null}>
    <Content item={item} renderItem={renderItem as Props<unknown>['renderItem']} />
  </Boundary>
);

const Content = ({ item, renderItem }: Props<unknown>) => renderItem(item);
