import type { FeatureEntry } from '../lib/records/memberRecords';

/** For each feature: the slug, the weight, whether it is a favourite, and whether to offer it as one. */
const features: [slug: string, weight: number, favorite?: boolean, ask?: boolean][] = [
  ['ad_carousel', 2000],
  ['welcome', 1000],
  ['phone_verification', 950],
  ['comeback_points', 900],
  ['first_game', 850],
  ['use_daily', 800],
  ['sticker_promo', 700],
  ['gift_card_promo', 600],
  ['gift_card', 150],
  ['featured_prize', 147],
  ['ratings_carousel', 145],
  ['trivia', 140, true, true],
  ['my_apps', 110],
  ['my_reward', 100],
  ['status', 90],
  ['fivek_a_day', 80],
  ['new_apps', 70],
  ['schedules', 65, false, true],
  ['news', 60, true, true],
  ['invite_friends', 50],
  ['surveys', 45],
  ['extended_play', 400, true, true],
  ['fist_bumps', 30],
  ['hourly_prize', 20, true],
  ['app_battle', 2, false, true],
  ['my_favorites', 1, true],
];

/** Returns the features for a member's record that has none. */
export const defaultFeatures = (): FeatureEntry[] =>
  features.map(([slug, weight, favorite = false, ask_to_favorite = false]) => ({
    slug,
    weight,
    favorite,
    ask_to_favorite,
    data: [],
    conversion_event: slug === 'trivia' ? 'trivia_game_complete' : null,
  }));
