import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {
  message: { load: () => require('./MessageScreen').MessageScreen },
  'message/default': { load: () => require('./MessageScreen').MessageScreen },
  'message/background_image': { load: () => require('./MessageScreen').MessageScreen },
  message_flow: { load: () => require('./MessageFlowView').MessageFlowView },
  message_tile: { load: () => require('../tiles/HomeFeedEmptyTile').HomeFeedEmptyTile },
  support_view: { load: () => require('./support/SupportView').SupportView },
  invite_details: { load: () => require('./friends/InviteDetails').InviteDetails },
  recruit_progress: { load: () => require('./friends/RecruitProgress').RecruitProgress },
  messages: { load: () => require('./Messages').Messages },
} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  recruit_friends: {},
  recruit: {},
  fist_bump: {},
} as const satisfies RoutesToCome;
