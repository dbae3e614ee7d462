import type { ReactNode } from 'react';
import { Boundary } from './Boundary';

interface Props<Item> {
  item: Item;
  draw: (item: Item) => ReactNode;
}

/** A row of a list. If it fails to render, it is left out, and the other rows stay. */
export const Row = <Item,>({ item, draw }: Props<Item>) => (
  <Boundary subject={item} instead={() => null}>
    <Drawn item={item} draw={draw as Props<unknown>['draw']} />
  </Boundary>
);

const Drawn = ({ item, draw }: Props<unknown>) => draw(item);
