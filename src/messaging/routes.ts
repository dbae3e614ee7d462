/*
 * Maps the names of routes to functions that load their screens. Because require runs inside load,
 * a screen's module is not evaluated before its route is needed, and three of the message routes
 * share one screen.
 */
import type { Routes } from '../lib/routes';

/**
 * The names stay literal types through "as const", while "satisfies" still checks each entry
 * against Routes.
 */
export const routes = {
  message: { load: () => require('./MessageScreen').MessageScreen },
  'message/default': { load: () => require('./MessageScreen').MessageScreen },
  'message/background_image': { load: () => require('./MessageScreen').MessageScreen },
  message_flow: { load: () => require('./MessageFlowView').MessageFlowView },
  message_tile: { load: () => require('../feeds/NothingHere').NothingHere },
  support_view: { load: () => require('./support/SupportView').SupportView },
  invite_details: { load: () => require('./friends/InviteDetails').InviteDetails },
  recruit_progress: { load: () => require('./friends/RecruitProgress').RecruitProgress },
  recruit_friends: { load: () => require('./friends/RecruitFriends').RecruitFriends },
  recruit: { load: () => require('./friends/RecruitFriendsView').RecruitFriendsView },
  fist_bump: { load: () => require('./friends/FistBump').FistBump },
  messages: { load: () => require('./Messages').Messages },
} as const satisfies Routes;
