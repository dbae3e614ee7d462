/*
 * Expands a short table of made-up apps into the long records of an offer network, and adds a
 * challenge group and some completed activities. `installOf` drives the work: it lists the
 * bonuses, sums their points by type, builds the offer from these and returns the install around
 * it. `SampleInstalledApps` runs this over the table, while `SampleUsageFound` runs it over two
 * altered copies and turns the results into Android records. The exports are computed while the
 * module loads, so helpers held in `const` must stand above the export that first calls them.
 */
import { SAMPLE_PICTURES } from './sampleData';

/** Sample activities, installed apps and usage, in the form in which the offer network sends them. */

const pictureOf = (app: number, name = 'icon') =>
  `${SAMPLE_PICTURES}/orbexa/production/app/${app}/${name}.jpg`;

/**
 * The order counts: the index of an entry gives its challenge an `app_id` and an icon, so 'Win 5
 * Tournaments' at index 2 gets 2101303 and picture 5103.
 */
const goals = {
  'Reach Level 3': '0d6f3a52-7c1b-4e0e-9a35-1f2b8c4d6e70',
  'Build the Harbor Market': '4b92c7e1-35ad-4f68-8d20-6a9e1c3f5b82',
  'Win 5 Tournaments': '8e15d4f9-a26c-4b37-b1f4-c07d2e9a3614',
};

export const SampleChallengeGroup = {
  group_name: 'ob1',
  started_at: null,
  completed_at: null,
  total_group_points: 10_000,
  position: 1,
  start_after: null,
  player_message: null,
  offer_challenges: Object.entries(goals).map(([challenge_title, guid], index) => ({
    weight: 10,
    guid,
    available_at: null,
    expires_at: null,
    completed_at: null,
    challenge_type: 'goal',
    challenge_title,
    app_id: String(2_101_301 + index),
    total_points: 2000,
    icon: pictureOf(5101 + index),
  })),
};

/**
 * The time is only the part of the day; the date and the offset from UTC are added below, which
 * gives '2021-03-02T09:12:44.208-07:00' for the first row.
 */
const reached: [title: string, guid: string, time: string, points: number, app: string][] = [
  ['Register', '2f7a9b13-64de-4c05-8e71-93ab5d0c4f26', '09:12:44.208', 500, 'Starfall Slots'],
  ['Reach Level 8', '6c03e8d5-1b79-42fa-a94c-e5d7f1028b3a', '10:47:03.951', 800, 'Word Harbor'],
  ['Name Your Town', 'b48d1f60-9e2c-4375-86ba-07c9e4a5d31f', '12:35:20.417', 500, 'Blossom Blocks'],
];

/**
 * `replace` with a string removes only the first space, which is enough for titles of two words:
 * 'Starfall Slots' becomes 'com.example.starfallslots'. A third word would leave a space in the
 * id.
 */
export const SampleActivities = reached.map(([title, guid, time, points, app], index) => ({
  weight: 10,
  guid,
  available_at: null,
  expires_at: null,
  completed_at: `2021-03-02T${time}-07:00`,
  challenge_type: 'goal',
  challenge_title: title,
  app_id: `com.example.${app.toLowerCase().replace(' ', '')}`,
  total_points: points,
  icon: pictureOf(5101 + index),
  app_title: app,
}));

/**
 * The facts that differ between apps; `installOf` derives the rest of an install from them.
 */
interface App {
  /**
   * Its last three digits also make the id of the install, so two apps must not share them.
   */
  id: number;
  title: string;
  publisher: string;
  category: 'Games' | 'Casual' | 'Entertainment';
  /** The minute after 20:00 on 2 March when the app was installed. */
  minute: number;
  /**
   * `daily` is paid for each of the `days`, `install` once. A missing `earned` counts as 0.
   */
  points: { daily: number; earned?: number; install: number };
  payout: number;
  days: number;
  /** The usage in seconds. Undefined if the app was never opened. */
  used?: number;
  /**
   * Leaves the install without a confirmation time and sets its `has_postback` to false.
   */
  isUnconfirmed?: boolean;
  /** The goals: levels to reach, with their points. */
  levels: readonly (readonly [level: number, points: number])[];
  /** The purchases that pay: packs by price, with their points. */
  packs: readonly (readonly [dollars: number, points: number])[];
  /** An activity that can be repeated. */
  repeated?: { title: string; type: string; points: number; daily_cap: number; total_cap: number };
}

/**
 * The order matters, because `bonusesOf` and `installOf` choose special cases by index: 0 has a
 * locked level, 1 and 2 have a completed first goal, 4 has still to unlock its ongoing usage and 5
 * has hidden levels. Inserting or moving an app hands these states to other apps, so add new ones
 * at the end.
 */
const apps: App[] = [
  {
    id: 2_301_101,
    title: 'Canyon Coaster',
    publisher: 'Longshadow Play',
    category: 'Games',
    minute: 4,
    points: { daily: 120, earned: 6000, install: 300 },
    payout: 4,
    days: 30,
    used: 1812,
    levels: [
      [5, 500],
      [10, 1500],
      [20, 4000],
      [35, 9000],
      [50, 20_000],
      [80, 45_000],
    ],
    packs: [
      [1, 900],
      [2, 1800],
      [5, 4500],
      [10, 9000],
      [20, 18_000],
      [30, 27_000],
      [50, 45_000],
      [100, 90_000],
    ],
    repeated: {
      title: 'Make your first purchase',
      type: 'initial_purchase',
      points: 2500,
      daily_cap: 1,
      total_cap: 1,
    },
  },
  {
    id: 2_301_102,
    title: 'Teacup Detective',
    publisher: 'Porcelain Pixel',
    category: 'Casual',
    minute: 9,
    points: { daily: 90, earned: 1200, install: 250 },
    payout: 2,
    days: 27,
    used: 960,
    levels: [
      [3, 600],
      [8, 1400],
      [15, 3800],
      [25, 8000],
      [40, 19_000],
    ],
    packs: [
      [1, 800],
      [3, 2400],
      [5, 4000],
      [10, 8000],
      [25, 20_000],
      [50, 40_000],
    ],
    repeated: {
      title: 'Watch a video',
      type: 'ad_supported',
      points: 10,
      daily_cap: 5,
      total_cap: 290,
    },
  },
  {
    id: 2_301_103,
    title: 'Glacier Golf',
    publisher: 'Northern Tee',
    category: 'Games',
    minute: 15,
    points: { daily: 150, earned: 500, install: 400 },
    payout: 3,
    days: 90,
    used: 300,
    levels: [
      [2, 500],
      [6, 1100],
      [12, 3000],
      [18, 7200],
      [27, 15_000],
      [36, 30_000],
      [54, 60_000],
    ],
    packs: [
      [1, 1000],
      [2, 2000],
      [4, 4000],
      [8, 8000],
      [15, 15_000],
      [25, 25_000],
      [50, 50_000],
      [75, 75_000],
    ],
    repeated: {
      title: 'Buy a Season Pass',
      type: 'purchase',
      points: 5000,
      daily_cap: 10,
      total_cap: 900,
    },
  },
  {
    id: 2_301_104,
    title: 'Popcorn Premiere',
    publisher: 'Matinee Labs',
    category: 'Entertainment',
    minute: 22,
    points: { daily: 36, install: 150 },
    payout: 1,
    days: 7,
    isUnconfirmed: true,
    levels: [
      [1, 300],
      [3, 900],
      [5, 2000],
      [10, 5000],
      [20, 12_000],
    ],
    packs: [
      [1, 700],
      [3, 2100],
      [6, 4200],
      [12, 8400],
      [24, 16_800],
      [48, 33_600],
    ],
    repeated: {
      title: 'Watch a trailer',
      type: 'ad_supported',
      points: 20,
      daily_cap: 5,
      total_cap: 200,
    },
  },
  {
    id: 2_301_105,
    title: 'Marble Monarchs',
    publisher: 'Crownroll',
    category: 'Games',
    minute: 31,
    points: { daily: 100, install: 350 },
    payout: 3,
    days: 30,
    used: 420,
    isUnconfirmed: true,
    levels: [
      [4, 700],
      [9, 1900],
      [16, 4200],
      [28, 9900],
      [45, 24_000],
    ],
    packs: [
      [1, 900],
      [2, 1800],
      [5, 4500],
      [10, 9000],
      [20, 18_000],
      [40, 36_000],
      [99, 89_100],
    ],
  },
  {
    id: 2_301_106,
    title: 'Skyline Sushi',
    publisher: 'Tall Table',
    category: 'Casual',
    minute: 36,
    points: { daily: 80, install: 200 },
    payout: 2,
    days: 30,
    used: 600,
    levels: [
      [5, 400],
      [10, 900],
      [15, 1500],
      [20, 2600],
      [30, 5200],
      [40, 9000],
      [50, 15_000],
      [75, 40_000],
      [100, 120_000],
      [150, 400_000],
    ],
    packs: [
      [1, 800],
      [2, 1600],
      [3, 2400],
      [5, 4000],
      [10, 8000],
      [15, 12_000],
      [20, 16_000],
      [30, 24_000],
      [50, 40_000],
      [100, 80_000],
    ],
  },
];

const sampleDay = '2021-03-02T00:00:00-07:00';
/**
 * Used both for the titles of goals and for the conditions that refer to them, so that the two
 * texts match exactly.
 */
const levelTitle = (level: number) => `Reach Level ${level}`;

/**
 * The activities of an app: goals first, then purchases. In the last app, each level stays locked until the
 * one before it is reached.
 */
function bonusesOf({ id, levels, packs, repeated }: App, index: number) {
  // The goals have to come first: the code below uses a bonus's position in this list as an index
  // into `levels` as well.
  const wished = [
    ...levels.map(([level, points]) => ({ title: levelTitle(level), type: 'goal', points })),
    ...packs.map(([dollars, points]) => ({
      title: `Buy a $${dollars} Pack`,
      type: 'purchase',
      points,
    })),
    ...(repeated ? [repeated] : []),
  ];
  return wished.map((bonus, position) => {
    // At position 0 this reads index -1, which gives undefined and so no earlier level.
    const before = levels[position - 1]?.[0];
    // The check of the type is needed for the first purchase. In the last app, which has ten
    // levels, position 10 is the $1 pack, and `levels[9]` would otherwise make it depend on level
    // 150.
    const previous = before && bonus.type === 'goal' ? levelTitle(before) : '';
    const completed = position === 0 && (index === 1 || index === 2);
    // Starts at the third level, so the first two are visible. Level 15 at position 2 is hidden
    // until 'Reach Level 10', level 20 until 'Reach Level 15', and so on. An empty text means that
    // there is no condition.
    const hidden_until = index === 5 && position > 1 ? previous : '';
    // Affects a single bonus: level 10 of the first app, which waits for 'Reach Level 5'.
    const locked_until = index === 0 && position === 1 ? previous : '';
    // Only the repeated activity brings caps of its own. The others get one a day and one in
    // total, or two in total at positions 3, 7, 11 and so on. The cast lets the caps be read from
    // members of the union that lack them, and `& object` removes undefined from the type.
    const {
      daily_cap = 1,
      total_cap = position % 4 === 3 ? 2 : 1,
    }: Partial<typeof repeated> & object = bonus;
    // `hidden` and `locked` are derived from the texts, so a flag can't disagree with its
    // condition. The bonus id leaves two digits for the position, as in 230110103 for position 3
    // of app 2301101, and stays unique below 100 bonuses per app. The `position` that is sent
    // takes odd numbers: 1, 3, 5.
    return {
      completed,
      available: !completed,
      daily_count_date: sampleDay,
      hidden_until,
      offer_bonus_id: id * 100 + position,
      installed_app_id: installIdOf(id),
      daily_count: completed ? 1 : 0,
      bonus_type: bonus.type,
      locked_until,
      daily_cap,
      total_count: completed ? 1 : 0,
      total_cap,
      unlocks_ongoing_usage: index === 4 && position === 0,
      points: bonus.points,
      locked: locked_until !== '',
      position: position * 2 + 1,
      hidden: hidden_until !== '',
      title: bonus.title,
    };
  });
}

/**
 * App 2301101 gives 52000101. The bonuses and the install both call this, which keeps
 * `installed_app_id` equal to the id of the install.
 */
const installIdOf = (id: number) => 52_000_000 + (id % 1000);
/**
 * `evening(4, 5)` gives '2021-03-02T20:04:05-07:00'. The minute is not carried into the hour, so
 * it must stay below 60.
 */
const evening = (minute: number, second: number) =>
  `2021-03-02T20:${String(minute).padStart(2, '0')}:${String(second).padStart(2, '0')}-07:00`;

/**
 * Splits what an app can pay by source. For Canyon Coaster, the packs bring 196,200 and the first
 * purchase 2,500, so `purchase` is 198,700; `goal` is 80,000, `install` 300 and `app_usage` 120 *
 * 30 = 3,600.
 */
function pointsOf(bonuses: readonly { bonus_type: string; points: number }[], app: App) {
  const sum = (...types: string[]) =>
    bonuses
      .filter(({ bonus_type }) => types.includes(bonus_type))
      .reduce((total, { points }) => total + points, 0);
  // Counts one view of each video, not its cap. When the sum is 0, spreading it adds nothing, so
  // apps without videos have no `ad_supported` key at all.
  const watching = sum('ad_supported');
  return {
    purchase: sum('purchase', 'initial_purchase'),
    ...(watching && { ad_supported: watching }),
    goal: sum('goal'),
    install: app.points.install,
    app_usage: app.points.daily * app.days,
  };
}

/**
 * Exactly one of the two store ids is set, depending on the platform; the other is null.
 */
function offerOf(app: App, potential: object, points: number, isAndroid: boolean) {
  const { id, title, category, payout, days } = app;
  // Goes into the package name, the `uid` and the click address, so a title with more than one
  // space would put a space into all three.
  const name = title.toLowerCase().replace(' ', '');
  // `%{advertising_id}` and `[clickid]` are literal text and stay in the addresses as
  // placeholders; only the parts with a dollar sign are filled in here. The inner `app.id` is text
  // with a decimal, '1101.0' for 2301101, unlike the numeric `id` and `offer_id`.
  return {
    display_title: title,
    app: {
      android_package_name: isAndroid ? `com.example.${name}` : null,
      itunes_id: isAndroid ? null : String(1_400_000_000 + id),
      name: title,
      rating: '4.6',
      id: `${id % 10_000}.0`,
      category,
      screenshots: [1, 2, 3].map((number) => pictureOf(id, `screenshot_${number}`)),
    },
    bonus_points: points,
    campaign_type: 'ongoing_usage',
    icon: pictureOf(id),
    no_messaging_bonuses: false,
    has_bonuses: true,
    install_count: id % 1999,
    featureable: payout > 1,
    image: pictureOf(id, 'screenshot_1'),
    cpa_event_name: '',
    target_usage_days: days,
    cpa_goal: null,
    id,
    ox_click_url: `https://offers.example.com/${id}/c?advertising_id=%{advertising_id}&platform=${isAndroid ? 'android' : 'ios'}`,
    call_to_action: 'Try it now',
    link_check_rate: 0,
    link_checks_needed: 0,
    offer_id: id,
    tracking_pixel: '',
    uid: `${name}_us`,
    dynamo_last_synced_at: evening(0, 0),
    rewarded: true,
    platform: isAndroid ? 'android' : 'ios',
    points,
    click_url: `https://clicks.example.com/${name}?clickid=[clickid]`,
    description: `${title} by ${app.publisher}: play a little every day, and earn points for it.`,
    point_potential: potential,
    title,
  };
}

/**
 * Serves directly as a callback of `map`, so `index` is the place in the list being mapped, and it
 * selects the special cases.
 */
function installOf(app: App, index: number) {
  const bonuses = bonusesOf(app, index);
  const bonusPoints = bonuses.reduce((sum, { points }) => sum + points, 0);
  const point_potential = pointsOf(bonuses, app);
  // Asks for the iOS form, because `bundle` below is read from `itunes_id`, which is null for
  // Android and would become 0.
  const offer = offerOf(app, point_potential, bonusPoints, false);
  const { points, minute, used } = app;
  // For Canyon Coaster, `available_points` is 278,700 from bonuses + 300 + 3,600 = 282,600. The
  // times follow one story: created at 20:04:05, confirmed at 20:04:12, opened at 20:04:19 and
  // last used at 20:24:40. As the last use falls 20 minutes later, an app that was used needs a
  // `minute` of at most 39.
  return {
    available_points: bonusPoints + points.install + points.daily * app.days,
    bonuses,
    bundle: Number(offer.app.itunes_id),
    campaign_type: 'ongoing_usage',
    completed_at: null,
    confirmed_at: app.isUnconfirmed ? null : evening(minute, 12),
    created_at: evening(minute, 5),
    daily_points: points.daily,
    earned_points: points.earned ?? 0,
    earned_points_today: points.earned ?? 0,
    expires_at: null,
    expires_in: null,
    has_postback: !app.isUnconfirmed,
    icon: offer.icon,
    id: installIdOf(app.id),
    image: offer.image,
    last_used_at: used ? evening(minute + 20, 40) : null,
    offer,
    offer_id: app.id,
    ongoing_usage_unlocked: index !== 4,
    opened_at: used ? evening(minute, 19) : null,
    payout: app.payout,
    point_potential,
    publisher_name: app.publisher,
    step_count: used ? 1 : 0,
    title: app.title,
    total_usage: used ?? null,
  };
}

export const SampleInstalledApps = apps.map(installOf);

/**
 * The spread makes new objects, so the entries in `apps` keep their ids and titles. The new ids
 * end in 201 and 202 and therefore give install ids that differ from those of the table.
 */
const used: [app: App, daily: number, time: string][] = [
  [{ ...apps[0], id: 2_302_201, title: 'Dune Drifters' } as App, 120, '18:02:11'],
  [{ ...apps[2], id: 2_302_202, title: 'Lighthouse Letters' } as App, 250, '18:04:07'],
];

/** Two apps that were used today. */
export const SampleUsageFound = used.map(([app, daily, time], index) => {
  // Replacing `points` as a whole drops `earned`, so both installs start with 0 earned points. The
  // index counts within `used`: the copy of Glacier Golf is treated here as app 1, not 2.
  const install = installOf({ ...app, points: { daily, install: 300 } }, index);
  const { android_package_name, offer } = androidOf(install);
  // The spread comes first so that the fields after it win: the package name replaces the numeric
  // bundle, and the Android offer replaces the iOS one.
  return {
    installedApp: {
      ...install,
      bonuses: usedBonuses(install),
      bundle: android_package_name,
      daily_points: daily,
      total_usage: null,
      offer,
    },
    date: `2021-03-02T${time}-07:00`,
    total_usage: 30,
  };
});

/** Android offers have their points as text: "120.0". */
function androidOf({ offer }: ReturnType<typeof installOf>) {
  const android_package_name = `com.example.${offer.title.toLowerCase().replace(' ', '')}`;
  // Dune Drifters can earn 120 * 30 points by use, so its `app_usage` becomes '3600.0'.
  const texts = Object.entries(offer.point_potential).map(([type, points]) => [
    type,
    `${points}.0`,
  ]);
  // Builds a new offer and a new inner `app` instead of changing those of the install that was
  // passed in.
  return {
    android_package_name,
    offer: {
      ...offer,
      platform: 'android',
      app: { ...offer.app, android_package_name, itunes_id: null },
      point_potential: Object.fromEntries(texts),
    },
  };
}

/**
 * Gives 19 bonuses however many the app has, starting again from the first when they run out. Dune
 * Drifters has 15, so positions 15 to 18 repeat its first four. States and caps are set afresh, so
 * nothing is completed, locked or hidden here.
 */
function usedBonuses({ id, bonuses }: ReturnType<typeof installOf>) {
  return Array.from({ length: 19 }, (_, position) => {
    // With an empty list, the remainder is NaN and both lookups give undefined; the empty object
    // then leaves the three fields undefined instead of throwing.
    const { bonus_type, points, title } = bonuses[position % bonuses.length] ?? bonuses[0] ?? {};
    // This id builds on the install, as in 5200020100, whereas `bonusesOf` builds on the id of the
    // app.
    return {
      completed: false,
      available: true,
      daily_count_date: sampleDay,
      offer_bonus_id: id * 100 + position,
      daily_count: 0,
      installed_app_id: id,
      bonus_type,
      daily_cap: 1,
      total_count: 0,
      total_cap: position % 4 === 3 ? 2 : 1,
      points,
      description: null,
      position: position * 2 + 1,
      title,
      post_ttc: false,
    };
  });
}
