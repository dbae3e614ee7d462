import type { ReactNode } from 'react';

/** Components that are shown together, with a name for each state. */
export type Shelf = Record<string, () => ReactNode>;
