/*
 * Builds a fixed response with a list of app offers and their rewarded goals. Each offer is
 * written down in a short form that holds what differs from app to app; offerRecord and
 * bonusRecord then widen it to the snake_case records of the response. Fields left out get a
 * default there, while null and the empty string arrive as they are, so the offers cover these
 * cases side by side. It runs once, when the module is first loaded, and the result is one shared
 * object; sampleOf makes a copy for callers that want to change it.
 */
import { SAMPLE_PICTURES } from './sampleData';

/** The offer network's response for a member: eleven apps, eight of them with goals. */

interface Bonus {
  title: string;
  points: number;
  /** The number or name under which the advertiser reports the goal. */
  event: string;
  /**
   * Goes into the title as well as into daily_cap, as totalCap does into total_cap; both are 1
   * when left out.
   */
  dailyCap?: number;
  totalCap?: number;
  description?: string;
  /**
   * Becomes 0 when left out.
   */
  popularity?: number;
  /**
   * In dollars. Its presence alone makes the goal a purchase: it adds the price to the title and
   * fills bonus_type and postback_revenue.
   */
  price?: number;
  /**
   * Picks the text of match_revenue: 'revenue for event name' when set, otherwise 'revenue in
   * postback'.
   */
  revenueByEvent?: boolean;
  /**
   * When true, the record has no complete_count key at all; otherwise the key is there with null.
   */
  neverCounted?: boolean;
}

interface Offer {
  /**
   * Also the base for the ids of the bonuses, so it must be unique.
   */
  id: number;
  uid: string;
  title: string;
  publisher: string;
  description: string;
  /**
   * Names the folder of the app's icon and screenshots, and is the id of the nested app record.
   */
  appId: number;
  itunesId?: string;
  packageName: string;
  category: string;
  days: number;
  /**
   * Only a missing text gets the default 'Try it now'; an empty one stays empty.
   */
  callToAction?: string;
  /**
   * Can be the string 'false', which is truthy, so a plain truth test takes it for a goal.
   */
  goal?: string | null;
  event?: string | null;
  /**
   * Missing and null differ here: missing becomes an empty string, null stays null.
   */
  pixel?: string | null;
  linkChecks?: number;
  /**
   * True when left out, so only an explicit false turns it off.
   */
  featureable?: boolean;
  /**
   * Left out, has_bonuses is null and the list is empty. An empty list would still give
   * has_bonuses true, since an array is truthy.
   */
  bonuses?: Bonus[];
}

/** Phrases for a description that is as long as the stores allow. */
const machines = [
  'Moonlit Garden',
  'Rocket Rush',
  'Comet Parade',
  'Little Dipper',
  'Big Dipper',
  'Solar Wind',
  'Lunar Lagoon',
  'Saturn Rings',
  'Golden Telescope',
  'Night Owl',
  'Polar Lights',
  'Meteor Market',
  'Star Sailor',
  'Cosmic Kitchen',
  'Gravity Gold',
  'Planet Pearls',
  'Orbit Orchard',
  'Eclipse Express',
  'Galaxy Grove',
  'Nebula Noir',
  'Astro Aces',
  'Twin Suns',
  'Crater Cash',
  'Zero G',
  'Stardust Saloon',
  'Milky Way Motel',
  'Launch Day',
  'Quiet Quasar',
  'Mission Control',
  'Homeward Bound',
];

/**
 * The template adds a line to the description for each entry of machines, so that list must be
 * declared above. The coin packs share one title and one event and differ by price, which
 * bonusRecord writes into the title. The first popularity is in the millions and the next in the
 * thousands, while goals without one get 0. The 14 bonuses take the ids 210100 to 210113.
 */
const slots: Offer = {
  id: 2101,
  uid: 'starfall_slots_android_us',
  title: 'Starfall Slots',
  publisher: 'Brightreel Games',
  description: `Spin under a sky full of shooting stars! Starfall Slots brings you more than eighty machines with free spins, wild comets and a jackpot that grows by the minute.\n\nCollect free coins every three hours, team up with friends in the Observatory, and unlock a new constellation at every tenth level. Each constellation brings machines of its own, from the quiet Moonlit Garden to the roaring Rocket Rush.\n\nWHY PLAYERS STAY\n- A welcome gift of one million coins\n- Daily missions with rewards worth chasing\n- Tournaments that start every hour\n- Works offline on your favourite machines\n\nStarfall Slots is meant for adults and for amusement only. It offers no gambling for real money and no chance to win real money or prizes. Practice or success at social casino games does not imply future success at gambling for real money.\n\nOUR MACHINES\n${machines.map((name) => `- ${name}: five reels, four rows, free spins with every third comet, and a jackpot of its own`).join('\n')}`,
  appId: 5101,
  packageName: 'com.example.starfallslots',
  category: 'Casino',
  days: 45,
  goal: 'false',
  event: '',
  bonuses: [
    { title: 'Reach level 10', points: 250, event: '3', popularity: 5184302 },
    { title: 'Reach level 25', points: 900, event: '4', popularity: 4120 },
    { title: 'Reach level 50', points: 2400, event: '5', popularity: 2875 },
    { title: 'Reach level 100', points: 7500, event: '6', popularity: 1204 },
    { title: 'Reach level 200', points: 18000, event: '7', popularity: 610 },
    { title: 'Reach level 350', points: 42000, event: '8', popularity: 188 },
    { title: 'Reach level 500', points: 90000, event: '9' },
    { title: 'Reach level 1000', points: 225000, event: '10' },
    { title: 'Buy a coin pack', points: 1100, event: 'af_purchase', price: 0.99, popularity: 930 },
    {
      title: 'Buy a coin pack',
      points: 2300,
      event: 'af_purchase',
      price: 1.99,
      totalCap: 3,
      popularity: 702,
    },
    {
      title: 'Buy a coin pack',
      points: 5600,
      event: 'af_purchase',
      price: 4.99,
      totalCap: 5,
      popularity: 515,
    },
    {
      title: 'Buy a coin pack',
      points: 11200,
      event: 'af_purchase',
      price: 9.99,
      totalCap: 5,
      popularity: 260,
    },
    {
      title: 'Buy a coin pack',
      points: 23000,
      event: 'af_purchase',
      price: 19.99,
      totalCap: 2,
      popularity: 74,
    },
    { title: 'Buy a coin pack', points: 118000, event: 'af_purchase', price: 99.99 },
  ],
};

/**
 * With pixel set to null, tracking_pixel stays null instead of becoming an empty string. The event
 * numbers jump from '3' to '6', so they cannot be derived from a bonus's place in the list.
 */
const words: Offer = {
  id: 2102,
  uid: '778201',
  title: 'Word Harbor',
  publisher: 'Quiet Pier Studio',
  description:
    'Swipe the letters, spell the words, light up the harbor. Word Harbor has two thousand hand-made puzzles that start gently and end up keeping you awake. Play without a clock, ask the gull for a hint, and collect a postcard from every port.',
  appId: 5102,
  itunesId: '1400005102',
  packageName: 'com.example.wordharbor',
  category: 'Word',
  days: 45,
  goal: null,
  event: null,
  pixel: null,
  bonuses: [
    { title: 'Complete 50 puzzles', points: 600, event: '3', popularity: 3310 },
    { title: 'Complete 250 puzzles', points: 4000, event: '6', popularity: 890 },
  ],
};

/**
 * Empty strings for goal and event reach the response as empty strings, not as null. The last of
 * the 11 bonuses has index 10, which gives it the id 210310 and the position 21.
 */
const blossoms: Offer = {
  id: 2103,
  uid: 'blossom_blocks_android_us_cpe',
  title: 'Blossom Blocks',
  publisher: 'Petal & Pixel',
  description:
    'Match three, grow a garden. Every level of Blossom Blocks plants a flower in a garden that is yours alone. Blast weeds with the watering can, free the sleepy bumblebees and decorate the greenhouse as you like it.\n\n- 1,500 levels and new ones every Thursday\n- No connection needed\n- Visit the gardens of your friends and leave a gift',
  appId: 5103,
  packageName: 'com.example.blossomblocks',
  category: 'Puzzle',
  days: 45,
  goal: '',
  event: '',
  bonuses: [
    { title: 'Complete level 20', points: 150, event: '2', popularity: 4870 },
    { title: 'Complete level 60', points: 700, event: '3', popularity: 3022 },
    { title: 'Complete level 150', points: 2600, event: '4', popularity: 1415 },
    { title: 'Complete level 300', points: 8200, event: '5', popularity: 522 },
    { title: 'Complete level 600', points: 24000, event: '6', popularity: 97 },
    { title: 'Complete level 1000', points: 60000, event: '7' },
    { title: 'Buy a seed bag', points: 1000, event: 'af_purchase', price: 0.99, popularity: 480 },
    {
      title: 'Buy a seed bag',
      points: 3200,
      event: 'af_purchase',
      price: 2.99,
      totalCap: 3,
      popularity: 316,
    },
    {
      title: 'Buy a seed bag',
      points: 5500,
      event: 'af_purchase',
      price: 4.99,
      totalCap: 3,
      popularity: 205,
    },
    {
      title: 'Buy a seed bag',
      points: 10800,
      event: 'af_purchase',
      price: 9.99,
      totalCap: 2,
      popularity: 88,
    },
    { title: 'Buy a seed bag', points: 54000, event: 'af_purchase', price: 49.99 },
  ],
};

/**
 * The castle goals report under names such as 'castle_8' instead of numbers. The two packs share
 * the event 'af_purchase' but have titles of their own.
 */
const kingdoms: Offer = {
  id: 2104,
  uid: 'tide_of_kingdoms_us',
  title: 'Tide of Kingdoms',
  publisher: 'Ninth Wave Interactive',
  description:
    'Raise a fleet, found a port and defend it. In Tide of Kingdoms thousands of captains share one sea. Trade when it is calm, fight when it is not, and join an alliance before the storm season begins.',
  appId: 5104,
  packageName: 'com.example.tideofkingdoms',
  category: 'Strategy',
  days: 45,
  goal: 'false',
  event: '',
  bonuses: [
    { title: 'Upgrade the castle to level 8', points: 1200, event: 'castle_8', popularity: 1950 },
    { title: 'Upgrade the castle to level 15', points: 9600, event: 'castle_15', popularity: 430 },
    { title: 'Upgrade the castle to level 22', points: 48000, event: 'castle_22' },
    {
      title: 'Buy the admiral pack',
      points: 5400,
      event: 'af_purchase',
      price: 4.99,
      popularity: 141,
    },
    { title: 'Buy the royal pack', points: 21500, event: 'af_purchase', price: 19.99 },
  ],
};

/**
 * The one sample where goal and event are both filled in, and the one with a dailyCap: "Scan a
 * receipt (100 daily/9000 total)". The order has a price and so is a purchase, but it reports
 * under 'first_order' with revenueByEvent set. Its whole-dollar price prints without cents, as
 * "Place an order for $50 (1 daily/1 total)".
 */
const basket: Offer = {
  id: 2105,
  uid: 'market_basket_club_reg',
  title: 'Market Basket Club',
  publisher: 'Basket Club Inc.',
  description:
    'Groceries for less: scan your receipts, load coupons before you go and see which store nearby has the better price today. Free for members, and registering takes a minute.',
  appId: 5105,
  itunesId: '1400005105',
  packageName: 'com.example.marketbasketclub',
  category: 'Shopping',
  days: 30,
  callToAction: 'Register & receive deals!!',
  goal: 'Register',
  event: 'registration',
  bonuses: [
    {
      title: 'Scan a receipt',
      description: 'Every receipt from the last two weeks counts.',
      points: 10,
      event: 'receipt_scan',
      dailyCap: 100,
      totalCap: 9000,
      popularity: 6240,
    },
    {
      title: 'Place an order',
      points: 8000,
      event: 'first_order',
      price: 50,
      revenueByEvent: true,
      popularity: 377,
    },
  ],
};

/**
 * The longest list, with 15 bonuses. linkChecks is negative, and because ?? replaces only null and
 * undefined, -6 arrives as link_checks_needed. 'Win 10 raids' is the one goal whose record lacks
 * complete_count, so code that reads the field meets undefined as well as null.
 */
const forts: Offer = {
  id: 2106,
  uid: 'frontier_forts_android_q1',
  title: 'Frontier Forts',
  publisher: 'Cactus Wren Games',
  description:
    'The valley is wide, the nights are cold and the neighbours are curious. Build a fort, hire scouts and hold out until the railway comes. Frontier Forts is a strategy game for five minutes in between or for a long evening.',
  appId: 5106,
  packageName: 'com.example.frontierforts',
  category: 'Strategy',
  days: 90,
  goal: 'false',
  event: '',
  linkChecks: -6,
  bonuses: [
    { title: 'Reach fort level 5', points: 300, event: '2', popularity: 3718 },
    { title: 'Reach fort level 10', points: 1300, event: '3', popularity: 2240 },
    { title: 'Reach fort level 15', points: 4200, event: '4', popularity: 980 },
    { title: 'Reach fort level 20', points: 12500, event: '5', popularity: 402 },
    { title: 'Reach fort level 25', points: 36000, event: '6', popularity: 83 },
    { title: 'Reach fort level 30', points: 98000, event: '7' },
    { title: 'Join a posse', points: 200, event: 'join_posse', popularity: 2961 },
    { title: 'Win 10 raids', points: 2000, event: 'raids_10', popularity: 714, neverCounted: true },
    { title: 'Buy gold nuggets', points: 1050, event: 'af_purchase', price: 0.99, popularity: 505 },
    {
      title: 'Buy gold nuggets',
      points: 2200,
      event: 'af_purchase',
      price: 1.99,
      totalCap: 2,
      popularity: 388,
    },
    {
      title: 'Buy gold nuggets',
      points: 5500,
      event: 'af_purchase',
      price: 4.99,
      totalCap: 3,
      popularity: 254,
    },
    {
      title: 'Buy gold nuggets',
      points: 11000,
      event: 'af_purchase',
      price: 9.99,
      totalCap: 5,
      popularity: 120,
    },
    {
      title: 'Buy gold nuggets',
      points: 22500,
      event: 'af_purchase',
      price: 19.99,
      totalCap: 5,
      popularity: 36,
    },
    { title: 'Buy gold nuggets', points: 56000, event: 'af_purchase', price: 49.99 },
    { title: 'Buy gold nuggets', points: 115000, event: 'af_purchase', price: 99.99 },
  ],
};

/**
 * The goals are not sorted by points: chapter 8 with 14000 comes before player level 40 with 8800.
 * The place in the list decides the position, so level 40, at index 4, gets position 9 and id
 * 210704.
 */
const lantern: Offer = {
  id: 2107,
  uid: 'lantern_quest_android',
  title: 'Lantern Quest',
  publisher: 'Hollow Oak',
  description:
    'The lamps of the old road have gone out, one by one. Gather four heroes, carry the last flame from village to village and find out who is afraid of the light. Lantern Quest is a role playing game with turn-based fights and no waiting times.',
  appId: 5107,
  packageName: 'com.example.lanternquest',
  category: 'Role Playing',
  days: 45,
  goal: 'false',
  event: '',
  bonuses: [
    { title: 'Finish chapter 1', points: 200, event: 'chapter_1', popularity: 2604 },
    { title: 'Finish chapter 3', points: 1000, event: 'chapter_3', popularity: 1377 },
    { title: 'Finish chapter 5', points: 3600, event: 'chapter_5', popularity: 560 },
    { title: 'Finish chapter 8', points: 14000, event: 'chapter_8', popularity: 112 },
    { title: 'Reach player level 40', points: 8800, event: 'level_40', popularity: 204 },
    { title: 'Reach player level 70', points: 31000, event: 'level_70' },
    {
      title: 'Buy the traveller pack',
      points: 3100,
      event: 'af_purchase',
      price: 2.99,
      popularity: 166,
    },
    {
      title: 'Buy the hero pack',
      points: 10900,
      event: 'af_purchase',
      price: 9.99,
      popularity: 45,
    },
    { title: 'Buy the legend pack', points: 55000, event: 'af_purchase', price: 49.99 },
  ],
};

/**
 * The empty callToAction stays empty. The two purchases match differently: the sugar jar by
 * 'revenue in postback', the wedding cake by 'revenue for event name' under its own event
 * 'iap_cake'.
 */
const bakery: Offer = {
  id: 2108,
  uid: '778208',
  title: 'Bubble Bakery',
  publisher: 'Warm Oven Apps',
  description:
    'Pop the bubbles, fill the orders, watch the cakes rise. A cheerful bubble shooter with a bakery to run and a grandmother who always knows better.',
  appId: 5108,
  packageName: 'com.example.bubblebakery',
  category: 'Casual',
  days: 45,
  callToAction: '',
  goal: '',
  event: '',
  bonuses: [
    { title: 'Open the second shop', points: 400, event: '3', popularity: 1822 },
    { title: 'Open the fourth shop', points: 3000, event: '4', popularity: 640 },
    { title: 'Open the tenth shop', points: 26000, event: '5' },
    {
      title: 'Buy the sugar jar',
      points: 2100,
      event: 'af_purchase',
      price: 1.99,
      popularity: 233,
    },
    {
      title: 'Buy the wedding cake',
      points: 10500,
      event: 'iap_cake',
      price: 9.99,
      revenueByEvent: true,
      popularity: 31,
    },
  ],
};

/**
 * Without bonuses, has_bonuses is null and bonuses is an empty list. The goal has a text but the
 * event is empty, so one does not imply the other.
 */
const pilot: Offer = {
  id: 2109,
  uid: 'penny_pilot_signup',
  title: 'Penny Pilot',
  publisher: 'Penny Pilot LLC',
  description:
    'See where your money goes and steer it. Penny Pilot sorts your spending, warns you before a bill is due and rounds up your change into a savings goal of your choice.',
  appId: 5109,
  packageName: 'com.example.pennypilot',
  category: 'Finance',
  days: 7,
  callToAction: 'Sign up & set a savings goal',
  goal: 'Set a savings goal',
  event: '',
};

const hearth: Offer = {
  id: 2110,
  uid: 'nook_and_hearth_us',
  title: 'Nook & Hearth',
  publisher: 'Nook & Hearth Co.',
  description:
    'Ideas for every corner of your home. Try furniture in your own room through the camera, save what you like on boards and learn how to hang a shelf that stays up.',
  appId: 5110,
  packageName: 'com.example.nookandhearth',
  category: 'House & Home',
  days: 14,
  goal: null,
  event: null,
  pixel: null,
};

/**
 * The only sample with featureable set to false. The pixel is left out, so tracking_pixel is an
 * empty string, where hearth has null.
 */
const thrift: Offer = {
  id: 2111,
  uid: '778211',
  title: 'Thrift Parade',
  publisher: 'Second Act Market',
  description:
    'Pre-loved clothes from closets near you. List a jacket in thirty seconds, make an offer on a pair of boots, and give good things a second act.',
  appId: 5111,
  packageName: 'com.example.thriftparade',
  category: 'Shopping',
  days: 21,
  goal: '',
  event: '',
  featureable: false,
};

const offers = [
  slots,
  words,
  blossoms,
  kingdoms,
  basket,
  forts,
  lantern,
  bakery,
  pilot,
  hearth,
  thrift,
];

/**
 * The two record functions are declarations and can be called above their own text, but the offers
 * are constants and must stay above this line.
 */
export const SampleOffers = {
  status: 'ok',
  result: offers.map(offerRecord),
  fill_status: 'filled',
};

/**
 * Widens one offer to its record in the response. Values that no sample varies, such as
 * point_potential and campaign_type, are written in place.
 */
function offerRecord(offer: Offer) {
  // Starts with SAMPLE_PICTURES as plain text, because sampleOf replaces exactly that text to
  // point the pictures to another host.
  const pictures = `${SAMPLE_PICTURES}/orbexa/production/app/${offer.appId}`;
  // The numbers start at 1, and the first screenshot also serves as the offer's image.
  const screenshots = [1, 2, 3].map((number) => `${pictures}/screenshot_${number}.jpg`);
  // The defaults use ?? rather than || so that an empty string and false survive. The pixel needs
  // its own test for undefined, because ?? would replace null too. The clickid contains the
  // offer's id: 2101 gives c2101f03.
  return {
    id: offer.id,
    uid: offer.uid,
    display_title: offer.title,
    publisher_name: offer.publisher,
    image: `${pictures}/screenshot_1.jpg`,
    icon: `${pictures}/icon.jpg`,
    point_potential: { install: 12, purchase: 34, app_usage: 56, goal: 78 },
    call_to_action: offer.callToAction ?? 'Try it now',
    has_bonuses: offer.bonuses ? true : null,
    cpa_goal: offer.goal ?? null,
    cpa_event_name: offer.event ?? null,
    tracking_pixel: offer.pixel === undefined ? '' : offer.pixel,
    target_usage_days: offer.days,
    click_url: `https://clicks.example.com/${offer.packageName}?advertising_id=8d2f7a41-60be-4c93-a5d7-1e93cb20f4a8&clickid=c${offer.id}f03&af_siteid=com.rewards.harborcity`,
    campaign_type: 'ongoing_usage',
    rewarded: true,
    link_checks_needed: offer.linkChecks ?? 0,
    no_messaging_bonuses: false,
    app: {
      id: offer.appId,
      itunes_id: offer.itunesId ?? null,
      android_package_name: offer.packageName,
      screenshots,
      name: offer.title,
      category: offer.category,
      rating: null,
    },
    display_description: offer.description,
    featureable: offer.featureable ?? true,
    bonuses: (offer.bonuses ?? []).map((bonus, index) => bonusRecord(offer.id, bonus, index)),
  };
}

/**
 * The id and position come from the place in the offer's list, so inserting or moving a bonus
 * changes them for others too.
 */
function bonusRecord(offerId: number, bonus: Bonus, index: number) {
  const { dailyCap = 1, totalCap = 1, price } = bonus;
  // 'Buy a coin pack' at 1.99 with a totalCap of 3 ends up as "Buy a coin pack for $1.99 (1
  // daily/3 total)".
  const goal = price === undefined ? bonus.title : `${bonus.title} for $${price}`;
  // The id leaves two digits for the index: offer 2101 and index 13 give 210113. From 100 bonuses
  // on, ids would run into those of the next offer, as 2101 with index 100 equals 2102 with index
  // 0.
  return {
    id: offerId * 100 + index,
    offer_id: offerId,
    title: `${goal} (${dailyCap} daily/${totalCap} total)`,
    description: bonus.description ?? null,
    points: bonus.points,
    postback_event_name: bonus.event,
    position: index * 2 + 1,
    daily_cap: dailyCap,
    total_cap: totalCap,
    created_at: '2021-01-18T08:45:00.000-07:00',
    updated_at: '2021-02-24T16:05:12.000-07:00',
    reward_response: null,
    unlocks_ongoing_usage: false,
    ...(bonus.neverCounted ? {} : { complete_count: null }),
    locked: false,
    hidden: false,
    available: true,
    payout: null,
    bonus_type: price === undefined ? 'goal' : 'purchase',
    popularity: bonus.popularity ?? 0,
    postback_revenue: price ?? null,
    match_revenue: bonus.revenueByEvent ? 'revenue for event name' : 'revenue in postback',
  };
}
