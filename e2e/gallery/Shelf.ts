import type { ReactNode } from 'react';

/** Parts of the kit that are looked at together, by the name of each state. */
export type Shelf = Record<string, () => ReactNode>;
