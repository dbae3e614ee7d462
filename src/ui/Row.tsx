import type { ReactNode } from 'react';
import { Boundary } from './Boundary';

interface Props {
  draw: () => ReactNode;
}

/** A row of a list. One that can't be drawn is left out, so that it costs none of the others. */
export const Row = ({ draw }: Props) => (
  <Boundary instead={() => null}>
    <Drawn draw={draw} />
  </Boundary>
);

const Drawn = ({ draw }: Props) => draw();
