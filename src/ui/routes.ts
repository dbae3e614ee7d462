import { type Routes, toCome } from '../lib/routes';

export const routes = {
  loader: toCome,
} satisfies Routes;
