import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {
  loader: { load: () => require('./Loader').Loader },
} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {} as const satisfies RoutesToCome;
