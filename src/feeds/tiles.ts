import { type Tiles, toCome } from '../lib/tiles';

export const tiles = {
  welcome: toCome,
  comeback_points: toCome,
  use_daily: toCome,
  first_game: toCome,
  gift_card: toCome,
  trivia: toCome,
  schedules: toCome,
  featured_prize: toCome,
  my_apps: toCome,
  my_reward: toCome,
  status: toCome,
  fivek_a_day: toCome,
  new_apps: toCome,
  invite_friends: toCome,
  surveys: toCome,
  fist_bumps: toCome,
  hourly_prize: toCome,
  app_battle: toCome,
} satisfies Tiles;
