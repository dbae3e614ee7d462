/*
 * Renders feed tiles by their registry key, after filling the places they read from with fixed
 * data. `show` writes the ad tracking state, the installed apps, the member, the daily points and
 * the server cache, and only then asks the registry for the tile. All of that is shared state that
 * outlives the tile, and each call writes it afresh. The custom tile takes its content as a prop
 * and skips this step.
 */
import { dispatch, setMember } from '../../../src/lib/actions';
import { Lib } from '../../../src/lib/Lib';
import { ActivityModel } from '../../../src/lib/records/ActivityModel';
import { InstalledAppModel } from '../../../src/lib/records/InstalledAppModel';
import { OfferModel } from '../../../src/lib/records/OfferModel';
import { serverData } from '../../../src/lib/server/useServerData';
import { AdTracking } from '../../../src/lib/tracking/AdTracking';
import { Custom } from '../../../src/tiles/Custom';
import type { Shelf } from '../Shelf';

const icon = 'http://gallery.test/picture.png';
const now = new Date().toISOString();
/**
 * Points grow with the index: 500, 1000, 1500, 2000. 'goal' occurs twice, so only `offer_bonus_id`
 * tells those two apart.
 */
const bonuses = ['initial_purchase', 'goal', 'ad_supported', 'goal'].map((bonus_type, index) => ({
  offer_bonus_id: index,
  bonus_type,
  title: 'Reach level 20 before the harbor freezes over',
  points: 500 * (index + 1),
  available: true,
}));
const offers = ['Word Harbor', 'Gem Canyon', 'Hoop Heroes', 'Solitaire', 'Tower', 'Fish'].map(
  (display_title, id) =>
    new OfferModel({ id, display_title, icon, point_potential: { goal: 12_500 } }),
);
/**
 * The first five offers count as installed, and each app has the id of its offer, 0 to 4. 'Fish',
 * with id 5, remains an offer that is not installed.
 */
const apps = offers.slice(0, 5).map(
  (offer, id) =>
    new InstalledAppModel({
      id,
      offer,
      title: offer.display_title,
      icon,
      bundle: `com.example.${id}`,
      campaign_type: 'ongoing_usage',
      ongoing_usage_unlocked: true,
      daily_points: 1000,
      has_postback: true,
      bonuses,
    }),
);
/**
 * `as const` keeps the status a literal type; as a plain string it would be too wide for a
 * parameter that lists the allowed values.
 */
const member = {
  id: 1,
  account_age: 0,
  phone_verification_status: 'invalid_carrier' as const,
  features: [{ slug: 'onboarding_challenge' }],
};

/**
 * The seeding has to come before the render in the last line, so that a tile finds its data on the
 * first pass.
 */
function show(key: string) {
  Object.assign(AdTracking, { _adId: 'gallery', _canTrack: true });
  Lib.Orbexa.Network.installedApps = apps;
  // The member goes to two places: onto the current member object and, through the dispatch, into
  // the store. Change the sample in `member`, so that both stay equal.
  Object.assign(Lib.Member.current, member);
  dispatch(setMember(member));
  // The first ten characters of the ISO string are the day in UTC, which near midnight can differ
  // from the local day.
  Lib.DailyBonus.daily_points_history = { [now.slice(0, 10)]: 500 };
  for (const place of ['', 'onboarding_carousel_ad']) {
    serverData.setQueryData(['offer grid', place], { result: offers });
  }
  // The two battles get ids 1 and 2 and rewards of 1000 and 2000. The cache key must match the one
  // the tile queries, or the tile would not find them.
  serverData.setQueryData(
    ['battles'],
    ['Gem Canyon Showdown', 'Hoop Heroes Showdown'].map((title, index) => ({
      id: index + 1,
      title,
      icon,
      reward_points: 1000 * (index + 1),
    })),
  );
  // Title and points come from the first bonus. The later fields add the type, which also serves
  // as `guid` and so differs between the two.
  serverData.setQueryData(
    ['onboarding activities'],
    ['goal', 'app_usage'].map(
      (challenge_type) =>
        new ActivityModel({
          ...bonuses[0],
          guid: challenge_type,
          challenge_type,
          icon,
          app_title: 'Gem',
        }),
    ),
  );
  return Lib.TileRegistry.render(key, 'Gallery');
}

const keys = [
  'app_battle_2',
  'activity_filter',
  'gift_card_promo',
  'sticker_promo',
  'ratings_carousel',
  'phone_verification',
  'usage_access',
  'onboarding_activity_list',
  'onboarding_ad_carousel',
  'onboarding_reviews',
  'trivia_2',
  'extended_play_2',
];

/** The tiles of feeds. */
export const feedTiles: Shelf = {
  ...Object.fromEntries(keys.map((key) => [key, () => show(key)])),
  custom: () => (
    <Custom
      content={{
        config: {
          title: 'Double points this weekend',
          subtitle: 'In every word game',
          body: 'Play <b>today</b> and <a href="https://example.com">tomorrow</a>.',
          image: icon,
          call_to_action: 'Play',
          link: 'more_apps',
        },
      }}
    />
  ),
};
