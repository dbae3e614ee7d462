/*
 * Builds the lists of tile keys for the feeds 0 to 5 and hands them to FixedFeed as functions. The
 * order of the keys is the order of the feed, and when() adds its keys only if its condition
 * holds. Checkpoints and the member's age are read when a list is built, not when the module
 * loads. The feeds 2 to 4 differ in their first tiles and share endOfFeed().
 */
import { useState } from 'react';
import { ABTest } from '../../lib/edition/ABTest';
import { Lib } from '../../lib/Lib';
import { FixedFeed, type FixedTile, when } from './FixedFeed';

/** Former home feeds, which can only be opened by their names. */
export const HomeFeed0PreRelease = () => <FixedFeed name="HomeFeed0" tiles={() => prerelease} />;
/**
 * The lists are constants declared further down. That works because the component reads them only
 * when it renders, after the module has loaded.
 */
export const HomeFeed1 = () => (
  <FixedFeed name="HomeFeed1" label="HOME FEED 1" tiles={tilesOfFeed1} />
);
export const HomeFeed2 = () => (
  <FixedFeed name="HomeFeed2" label="HOME FEED 2" tiles={tilesOfFeed2} />
);
export const HomeFeed3 = () => (
  <FixedFeed name="HomeFeed3" label="HOME FEED 3" tiles={tilesOfFeed3} />
);
export const HomeFeed4 = () => (
  <FixedFeed name="HomeFeed4" label="HOME FEED 4" tiles={tilesOfFeed4} />
);

/** Each member gets one of two welcome tiles at random. */
export function HomeFeed5() {
  // The initializer runs once per mount, so a new render can't swap the welcome tile. Equal
  // weights give each variant half of the draws.
  const [welcome] = useState(() =>
    ABTest.run('welcome', [
      { weight: 1, value: 'A' },
      { weight: 1, value: 'B' },
    ]),
  );
  return <FixedFeed name="HomeFeed5" label="HOME FEED 5" tiles={() => tilesOfFeed5(welcome)} />;
}

const prerelease = [
  'my_reward',
  'news',
  'schedules',
  'sticker_promo',
  'status',
  'trivia',
  'surveys',
] as const;

/** The tiles for experienced members. */
const daily = [
  'status',
  'fivek_a_day',
  'new_apps',
  'schedules',
  'news',
  'invite_friends',
  'surveys',
  'fist_bumps',
  'hourly_prize',
  'app_battle',
] as const;

/**
 * Only age 0 counts as the first day.
 */
const isFirstDay = () => Lib.Member.age() < 1;
/**
 * A sticker counts as a reward here, even without a redemption.
 */
const hasHadReward = () => Lib.CheckPoints.has_redeemed() || Lib.CheckPoints.has_ordered_sticker();

/**
 * Thirteen tiles are unconditional; the last five wait for three installed apps.
 */
const tilesOfFeed1 = (): FixedTile[] => [
  'welcome',
  'gift_card_promo',
  'featured_prize',
  'sticker_promo',
  'my_reward',
  'first_game',
  'my_apps',
  'new_apps',
  'status',
  'fivek_a_day',
  'trivia',
  'schedules',
  'news',
  ...when(
    Lib.CheckPoints.has_installed_apps(3),
    'invite_friends',
    'surveys',
    'fist_bumps',
    'hourly_prize',
    'app_battle',
  ),
];

/**
 * A member on the first day without apps or rewards gets welcome, first_game, featured_prize,
 * ratings_carousel, trivia and my_apps.
 */
const tilesOfFeed2 = (): FixedTile[] => [
  'welcome',
  'first_game',
  ...when(Lib.CheckPoints.has_installed_apps(), 'sticker_promo', 'gift_card_promo'),
  ...endOfFeed(),
];

/**
 * Here the gift card promo doesn't wait for an installed app, unlike in the feeds 2 and 4.
 */
const tilesOfFeed3 = (): FixedTile[] => [
  'welcome',
  'gift_card_promo',
  ...when(Lib.CheckPoints.has_installed_apps(), 'sticker_promo'),
  ...endOfFeed(),
];

const tilesOfFeed4 = (): FixedTile[] => [
  'gift_card',
  'welcome',
  'comeback_points',
  'first_game',
  ...when(Lib.CheckPoints.has_installed_apps(), 'sticker_promo', 'gift_card_promo'),
  ...endOfFeed(),
];

/** The last tiles of the feeds 2 to 4. */
const endOfFeed = (): FixedTile[] => [
  'featured_prize',
  ...when(isFirstDay(), 'ratings_carousel'),
  'trivia',
  'my_apps',
  ...when(hasHadReward(), 'my_reward', ...daily),
];

/**
 * The ordered sticker divides this feed: before it come a welcome tile, the first game and the
 * sticker promo, after it the follow-up tiles. A `welcome` other than A or B would add no welcome
 * tile. The daily tiles need a redemption or five used apps; the sticker alone doesn't unlock
 * them, unlike in endOfFeed().
 */
function tilesOfFeed5(welcome: string): FixedTile[] {
  const { CheckPoints } = Lib;
  const hasSticker = CheckPoints.has_ordered_sticker();
  return [
    ...when(hasSticker, 'own_welcome_post_sticker', 'gift_card_promo', 'comeback_points'),
    ...when(!hasSticker && welcome === 'A', 'own_welcome_a'),
    ...when(!hasSticker && welcome === 'B', 'own_welcome_b'),
    ...when(!hasSticker, 'first_game', 'own_sticker_promo'),
    'my_apps',
    'featured_prize',
    ...when(isFirstDay(), 'ratings_carousel'),
    'trivia',
    ...when(hasSticker, 'my_reward'),
    ...when(CheckPoints.has_redeemed() || CheckPoints.has_used_5_apps(), ...daily),
  ];
}
