import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {
  message: { load: () => require('./MessageScreen').MessageScreen },
  'message/default': { load: () => require('./MessageScreen').MessageScreen },
  'message/background_image': { load: () => require('./MessageScreen').MessageScreen },
} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  message_flow: {},
  recruit_friends: {},
  recruit: {},
  fist_bump: {},
  messages: {},
  message_tile: {},
  support_view: {},
  invite_details: {},
  recruit_progress: {},
} as const satisfies RoutesToCome;
