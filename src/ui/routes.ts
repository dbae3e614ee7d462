/*
 * Maps the route `loader` to a function that requires its component when called.
 */
import type { Routes } from '../lib/routes';

export const routes = {
  loader: { load: () => require('./Loader').Loader },
} as const satisfies Routes;
