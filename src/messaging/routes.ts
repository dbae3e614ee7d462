import { type Routes, toCome } from '../lib/routes';

export const routes = {
  message_flow: toCome,
  recruit_friends: toCome,
  recruit: toCome,
  fist_bump: toCome,
  messages: toCome,
  message: toCome,
  message_tile: toCome,
  'message/default': toCome,
  'message/background_image': toCome,
  support_view: toCome,
  invite_details: toCome,
  recruit_progress: toCome,
} satisfies Routes;
