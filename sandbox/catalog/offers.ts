/*
 * Builds the advertised offers once, when the module loads, and finds them by offer or by app. The
 * samples come first, and offers of the past are copies of them under other names. Web offers,
 * battles and unusual cases are made by small builders that fill in defaults. All of them end up
 * in everyOffer, which the finders search. Offers also hold what only the server needs, so
 * shownOffer removes that before an offer goes to the app.
 */
import { SAMPLE_PICTURES } from '../../src/devtools/samples/sampleData';
import { SampleOffers } from '../../src/devtools/samples/sampleOffers';
import { formerApps } from './formerApps';

/**
 * Goals refer to each other by title, not by id. If "Harvest your first field" is renamed, the
 * goals that wait for it have to change too.
 */
export interface OfferBonus {
  id: number;
  title: string;
  points: number;
  bonus_type: string;
  position: number;
  daily_cap: number;
  total_cap: number;
  /** The price in dollars, if the goal is a purchase. */
  postback_revenue: number | null;
  /** Days of use pay nothing before this goal is reached. */
  unlocks_ongoing_usage?: boolean;
  /** The goal shows once the goal of this title is reached. */
  hidden_until?: string;
  /** The goal can be reached once the goal of this title is reached. */
  locked_until?: string;
}

export interface Offer {
  id: number;
  /** The advertiser's ID for the offer. */
  uid: string;
  /**
   * Also tells the kinds of offers apart: "web" for pages, "app_battle" for battles, and
   * "ongoing_usage" unless an app offer says otherwise.
   */
  campaign_type: string;
  rewarded: boolean;
  display_title: string;
  display_description: string;
  call_to_action: string;
  publisher_name: string;
  icon: string;
  image: string;
  payout: number;
  target_usage_days: number;
  /**
   * Totals by kind, such as app_usage, goal and purchase. Usage covers all target days: 7 days at
   * 1000 points are 7000. An offer without app_usage pays nothing for use.
   */
  point_potential: Record<string, number>;
  app: AdvertisedApp;
  bonuses: OfferBonus[];
  /** The page of a web offer. */
  click_url?: string;
  tracking_pixel?: string | null;
  no_messaging_bonuses?: boolean;
  /** When the sponsor approves an install: at once, after a day ("late") or never. */
  approval?: 'late' | 'never';
}

/**
 * All fields are optional, because a web offer has an empty app.
 */
interface AdvertisedApp {
  id?: number;
  itunes_id?: string | null;
  android_package_name?: string;
  name?: string;
  category?: string;
  icon?: string;
  screenshots?: string[];
}

/** The points for a day of use. */
const DAILY_POINTS = 1000;

/**
 * The categories that a request for "Games" includes as well.
 */
const GAMES = ['Casino', 'Word', 'Puzzle', 'Strategy', 'Casual', 'Role Playing'];

/**
 * Defaults for offers that are not samples. A spread copies only the top level, so offers without
 * goals of their own share this one bonuses array. Adding to it in place would give the goal to
 * all of them.
 */
const plain = {
  rewarded: true,
  has_bonuses: null,
  featureable: true,
  no_messaging_bonuses: false,
  tracking_pixel: '',
  call_to_action: 'Try it now',
  payout: 1,
  target_usage_days: 1,
  point_potential: {},
  bonuses: [],
};

const appPictures = (appId: number) => `${SAMPLE_PICTURES}/orbexa/production/app/${appId}`;

export const appOffers: Offer[] = SampleOffers.result.map((offer) => {
  // Types are compared exactly, so an "initial_purchase" is not part of the sum for "purchase".
  const pointsOf = (type: string) =>
    offer.bonuses
      .filter((bonus) => bonus.bonus_type === type)
      .reduce((sum, bonus) => sum + bonus.points, 0);
  return {
    ...offer,
    approval: offer.display_title === 'Nook & Hearth' ? 'late' : undefined,
    payout: 1 + offer.bonuses.length / 4,
    fill_image_url: `${appPictures(offer.app.id)}/fill.jpg`,
    point_potential: {
      app_usage: DAILY_POINTS * offer.target_usage_days,
      goal: pointsOf('goal'),
      purchase: pointsOf('purchase'),
    },
    app: { ...offer.app, itunes_id: offer.app.itunes_id ?? String(1_400_000_000 + offer.app.id) },
  };
});

/** Offers of the past, for members who have used the app for years. */
export const formerOffers: Offer[] = formerApps.map(({ title, packageName }, index) => {
  // There are more former apps than samples, so the samples are used in turn. At least one sample
  // has to exist.
  const model = appOffers[index % appOffers.length] as Offer;
  // The ids start above those of the other offers built here, and the App Store IDs below get a
  // range of their own, so a lookup can't confuse a former app with a battle.
  const id = 3001 + index;
  const icon = `${SAMPLE_PICTURES}/phone/icons/${packageName}.png`;
  const itunes_id = String(1_400_006_001 + index);
  // The app keeps the id of its model, so only the package name and the App Store ID identify it.
  // Goals get new ids: offer 3001 has goals 300100, 300101 and so on, which stay unique for up to
  // 100 goals per offer.
  return {
    ...model,
    id,
    uid: `former_${id}`,
    display_title: title,
    publisher_name: `${title} Team`,
    icon,
    app: { ...model.app, itunes_id, android_package_name: packageName, name: title, icon },
    bonuses: model.bonuses.map((bonus, index) => ({ ...bonus, id: id * 100 + index })),
  };
});

/** Offers that members complete on a web page. */
export const webOffers: Offer[] = [
  webOffer(2301, 'Recipe Letter', 'Get five dinners for the week, every Sunday.', 'Sign up', 900),
  webOffer(2302, 'Opinion Corner', 'Join the panel and answer a first survey.', 'Join now', 2500),
  webOffer(2303, 'Streamline TV', 'Try a month of films and series.', 'Start free trial', 12000),
];

/** The apps of the battles. */
export const battleOffers: Offer[] = [
  battleOffer(2401, 5201, 'Hoop Heroes', 'Flick the ball, beat the buzzer.'),
  battleOffer(2402, 5202, 'Gem Canyon', 'Swap gems and dig for the deepest combo.'),
  battleOffer(2403, 5203, 'Turbo Tracks', 'One thumb, four wheels, no brakes.'),
  battleOffer(2404, 5204, 'Solitaire Sprint', 'The classic, against the clock.'),
];

/** One offer of each unusual kind. */
const unusualOffers: Offer[] = [
  appOffer(2120, 5301, 'Pocket Planner', 'Your week on one page.', { campaign_type: 'cpi' }),
  appOffer(2121, 5302, 'Budget Buddy', 'Knows where the money went.', { campaign_type: 'cpa' }),
  appOffer(2122, 5303, 'Night Sky Guide', 'Point it at a star and learn its name.', {
    campaign_type: 'use_3_days',
    target_usage_days: 3,
  }),
  appOffer(2123, 5304, 'Weather Window', 'Rain, shine and what to wear.', {
    rewarded: false,
    point_potential: {},
  }),
  appOffer(2124, 5305, 'Castle Keepers', 'Build a wall. Hold the wall.', { approval: 'never' }),
  appOffer(2125, 5306, 'Harvest Lane', 'Sow, reap and sell at the market.', {
    approval: 'late',
    tracking_pixel: `${SAMPLE_PICTURES}/orbexa/pixel.png`,
    no_messaging_bonuses: true,
    point_potential: { app_usage: 7 * DAILY_POINTS, goal: 6000, purchase: 9000 },
    target_usage_days: 7,
    bonuses: [
      bonus(9101, 0, 'Buy the starter pack', 9000, {
        bonus_type: 'initial_purchase',
        postback_revenue: 4.99,
      }),
      bonus(9102, 1, 'Harvest your first field', 500, { unlocks_ongoing_usage: true }),
      bonus(9103, 2, 'Open the windmill', 4000, { hidden_until: 'Harvest your first field' }),
      bonus(9104, 3, 'Harvest ten fields', 1500, { locked_until: 'Harvest your first field' }),
    ],
  }),
];
// This has to come after formerOffers, which would otherwise copy the unusual cases too, and
// before everyOffer, which copies the list and would miss them.
appOffers.push(...unusualOffers);

const everyOffer = [...appOffers, ...formerOffers, ...webOffers, ...battleOffers];

/** The points for a day of use. Apps of battles pay nothing for use. */
export const dailyPoints = ({ point_potential }: Offer) =>
  point_potential.app_usage ? DAILY_POINTS : 0;

/** An offer as the app gets it. Its goals come with the installed app. */
export function shownOffer({ bonuses: _bonuses, approval: _approval, ...offer }: Offer) {
  // Only the icon inside the app is dropped. The offer keeps its own. Both results are new
  // objects, so the catalogue stays complete.
  const { icon: _icon, ...app } = offer.app;
  return { ...offer, app };
}

/**
 * Gives undefined for an unknown id.
 */
export const findOffer = (id: number) => everyOffer.find((offer) => offer.id === id);

/** Finds the offer of an app by its package name or its App Store ID. */
export const findOfferOf = (appId: string) =>
  everyOffer.find(({ app }) => app.android_package_name === appId || app.itunes_id === appId);

/**
 * A category matches by its own name or as a game. "Word" is found under "Word" and "Games", but
 * not under "Puzzle".
 */
export function isInCategories(offer: Offer, categories: unknown[]): boolean {
  const { category = '' } = offer.app;
  return (
    categories.includes(category) || (categories.includes('Games') && GAMES.includes(category))
  );
}

/**
 * The empty app means that findOfferOf can't find a web offer, only findOffer can. All points are
 * for the one goal, so dailyPoints is 0.
 */
function webOffer(
  id: number,
  title: string,
  description: string,
  callToAction: string,
  points: number,
): Offer {
  const banner = `${SAMPLE_PICTURES}/orbexa/production/offer/${id}/banner.jpg`;
  return {
    ...plain,
    id,
    uid: `web_${id}`,
    campaign_type: 'web',
    display_title: title,
    display_description: description,
    publisher_name: title,
    call_to_action: callToAction,
    icon: banner,
    image: banner,
    point_potential: { goal: points },
    app: {},
    click_url: `${SAMPLE_PICTURES}/orbexa/pages/${id}`,
  };
}

function battleOffer(id: number, appId: number, title: string, description: string): Offer {
  // An empty point_potential replaces the default of appOffer, which would pay for use.
  const changes = { uid: `battle_${id}`, campaign_type: 'app_battle', point_potential: {} };
  return appOffer(id, appId, title, description, changes);
}

/**
 * The changes come last and replace whole fields. They are not merged, so an offer that adds goals
 * to point_potential has to repeat app_usage, as "Harvest Lane" does. The package name is the
 * title without spaces: "Night Sky Guide" becomes com.example.nightskyguide.
 */
function appOffer(
  id: number,
  appId: number,
  title: string,
  description: string,
  changes: Partial<Offer>,
): Offer {
  const pictures = appPictures(appId);
  const icon = `${pictures}/icon.jpg`;
  const screenshots = [1, 2, 3].map((number) => `${pictures}/screenshot_${number}.jpg`);
  return {
    ...plain,
    id,
    uid: `app_${id}`,
    campaign_type: 'ongoing_usage',
    point_potential: { app_usage: DAILY_POINTS },
    display_title: title,
    display_description: description,
    publisher_name: `${title} Team`,
    icon,
    image: `${pictures}/screenshot_1.jpg`,
    app: {
      id: appId,
      itunes_id: String(1_400_000_000 + appId),
      android_package_name: `com.example.${title.toLowerCase().replaceAll(' ', '')}`,
      name: title,
      category: 'Casual',
      icon,
      screenshots,
    },
    ...changes,
  };
}

/**
 * Without changes, this is a goal that costs nothing and pays once. The changes win, which is how
 * the starter pack becomes a purchase with a price.
 */
function bonus(
  id: number,
  position: number,
  title: string,
  points: number,
  changes: Partial<OfferBonus>,
): OfferBonus {
  const caps = { daily_cap: 1, total_cap: 1 };
  const goal = { bonus_type: 'goal', postback_revenue: null };
  return { id, position, title, points, ...caps, ...goal, ...changes };
}
