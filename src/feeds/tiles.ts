import type { Tiles } from '../lib/tiles';

export const tiles = {} as const satisfies Tiles;

/** Tiles that rooms and feeds list already and that are still to be built. */
export const toCome = [
  'welcome',
  'comeback_points',
  'use_daily',
  'first_game',
  'gift_card',
  'trivia',
  'schedules',
  'featured_prize',
  'my_apps',
  'my_reward',
  'status',
  'fivek_a_day',
  'new_apps',
  'invite_friends',
  'surveys',
  'fist_bumps',
  'hourly_prize',
  'app_battle',
] as const;
