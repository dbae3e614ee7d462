/*
 * Sets up the home screen and decides which tiles it has and in which order. On mount it starts
 * the Orbexa network if needed and then announces the screen through Trigger. FixedFeed gets
 * tilesOfFeed6 as a function and calls it while rendering, so the list follows the state of Lib at
 * that moment.
 */
import { useEffect } from 'react';
import { DifferenceGame } from '../../account/DifferenceGame';
import { offerwallFlag } from '../../lib/edition/offerwallFlag';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { useHomeCheck } from '../useHomeCheck';
import { FixedFeed, type FixedTile, when } from './FixedFeed';

/** The home of members without a newer home feed. */
export function HomeFeed6() {
  // The empty dependency list runs this once per mount. The network is initialised before the
  // trigger fires, so the order of the two lines matters to whatever listens to it.
  useEffect(() => {
    if (!Lib.CheckPoints.has_installed_apps()) Lib.Orbexa.Network.init();
    Trigger.fire('Home.mounted');
  }, []);
  useHomeCheck('home_feed6');
  const player = Lib.Member.current.player_id;
  return (
    <FixedFeed
      name="HomeFeed6"
      label={`HOME FEED 6     PLAYER ID: ${player}`}
      tiles={tilesOfFeed6}
    />
  );
}

export function tilesOfFeed6(): FixedTile[] {
  const { Build, CheckPoints, Feature, Member, Program } = Lib;
  // An edition without a slug counts as no game edition, and DifferenceGame is then not asked at
  // all.
  const { slug = '' } = Program.current;
  const isGameEdition = Boolean(slug) && DifferenceGame.isDifferenceGame(slug);
  const isInClub = isGameEdition && Boolean(DifferenceGame.targetedBy(slug));
  const hasApps = CheckPoints.has_installed_apps();
  const offerwall = offerwallFlag();
  // The order here is the order on the screen. The two lines with gift_card_promo exclude each
  // other through hasApps, so the key can't appear twice: with apps it follows sticker_promo,
  // without apps it stands alone and needs a game edition outside the club.
  return [
    ...when(isGameEdition && (isInClub || CheckPoints.has_redeemed()), 'own_ad_carousel'),
    'gift_card',
    'welcome',
    'own_design_changes',
    'usage_access',
    'phone_verification',
    'comeback_points',
    'own_app_transition',
    'first_game',
    'use_daily',
    ...when(isGameEdition && !hasApps && !isInClub, 'gift_card_promo'),
    ...when(hasApps, 'sticker_promo', 'gift_card_promo'),
    'featured_prize',
    ...when(Member.age() < 1 && Feature.isAvailable('reviewCarousel'), 'ratings_carousel'),
    'trivia',
    'my_apps',
    'my_reward',
    'status',
    'fivek_a_day',
    'new_apps',
    'schedules',
    'news',
    'invite_friends',
    ...when(
      Build.isAndroid() && (offerwall === 'visible' || offerwall === 'disabled'),
      'extended_play',
    ),
    'surveys',
    'hourly_prize',
    'app_battle',
  ];
}
