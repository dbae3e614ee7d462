import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  blue_button: {},
  custom: {},
  daily_prize: {},
  confidence_builders: {},
  quest: {},
  placeholder: {},
} as const satisfies RoutesToCome;
