/*
 * Holds fixed records that describe one member from several sides: account, personal data,
 * targeting profile, subscriptions, quiz question and prize, followed by templates for an offer
 * and what belongs to it. The constants for ids and slugs tie the records together, so a changed
 * id reaches the records that use it. Some records share nested objects and arrays by reference,
 * so a change made in place to one shows up in another. The times form one morning, from the
 * install to the first use of an offer.
 */
import { defaultFeatures } from '../../account/defaultFeatures';
import type { FeatureFlag, MemberRecord, PersonalData } from '../../lib/records/memberRecords';

/**
 * One made-up member with everything that the servers know about her, in the form of their responses. The
 * developer tools show these records, and the sandbox starts with them. Use `sampleOf` to get a copy that can
 * be changed.
 */

/** The address of all sample pictures. The sandbox replaces it with its own. */
export const SAMPLE_PICTURES = 'https://pictures.example.com';

/**
 * The member and the player are two ids for the same person: `SampleMember` carries both, while
 * the target and the subscriptions refer to the player.
 */
const MEMBER_ID = 90417;
const PLAYER_ID = 58213;
const PROGRAM_ID = 63;
const PROGRAM_SLUG = 'harbor-city-hockey';
const MEMBER_GUID = '3f6c1b0e-7d52-4a89-9c1e-52b8e40a7d16';
const PACKAGE_NAME = 'com.rewards.harborcity';
/**
 * Both the key of the subscription and the `sports_team` of the member, and also the file name of
 * the logo.
 */
const TEAM_SLUG = 'nhl-harbor-city-breakers';
const TEAM_LOGO = `${SAMPLE_PICTURES}/teams/${TEAM_SLUG}.png`;

/**
 * Called once while the module loads. `SampleMember.features` is this same object, not a copy.
 */
export const SampleFeatures = defaultFeatures();

/**
 * Values may be text or booleans; the '2' here is text, so a comparison with the number 2 fails.
 * `satisfies` checks the entries without widening the type of the list to `FeatureFlag[]`.
 */
export const SampleFeatureFlags = [
  { name: 'ad_joe_tile', value: 'hidden' },
  { name: 'demographics_question_tile', value: 'hidden' },
  { name: 'home_feed', value: 'feed7' },
  { name: 'onboarding_sub_feed', value: '2' },
  { name: 'skip_onboarding_prize', value: false },
  { name: 'tab_bar', value: 'hidden' },
] satisfies FeatureFlag[];

/**
 * A member on her first day: no points, no redemptions and onboarding not started. `id` and
 * `member_id` hold the same number and have to stay equal. Name, email and address are not here
 * but in `SamplePII`.
 */
export const SampleMember = {
  account_age: 0,
  ad_tester: null,
  avatar: `${SAMPLE_PICTURES}/avatars/member.png`,
  birth_year: null,
  created_at: '2021-03-02T09:14:27.381-07:00',
  daily_points: 0,
  developer: false,
  disabled: false,
  disabled_reason: null,
  elite: false,
  elite_joined_at: null,
  elite_reserved_at: null,
  ep: null,
  feature_flags: SampleFeatureFlags,
  features: SampleFeatures,
  gender: null,
  guid: MEMBER_GUID,
  has_facebook_token: false,
  id: MEMBER_ID,
  ip_id: null,
  member_id: MEMBER_ID,
  onboarding_completed_at: null,
  onboarding_started_at: null,
  phone_verification_status: 'no_phone_number',
  player_age: '34',
  player_created_at: '2021-03-02T09:14:27.374-07:00',
  player_fraud_level: null,
  player_id: PLAYER_ID,
  points: 0,
  prize_id: null,
  prize_variant: { earn_points: 45000, points: 45000, price: 5, sku: 'U204518' },
  program_disabled: false,
  program_id: PROGRAM_ID,
  program_slug: PROGRAM_SLUG,
  redemption_count: 0,
  shutoff_ads: false,
  sports_league: 'HK',
  sports_team: TEAM_SLUG,
  sports_team_icon: TEAM_LOGO,
  tester: null,
  xp: null,
} satisfies MemberRecord;

/**
 * Both phone numbers are null, in line with the 'no_phone_number' status of the member.
 * `SampleTarget` uses empty texts for them instead, so code that reads both records has to accept
 * either form.
 */
export const SamplePII = {
  address: '12 Testing Lane',
  city: 'Sampleton',
  confirmed_phone_number: null,
  email: 'tess.tester@example.com',
  first_name: 'Tess',
  last_name: 'Tester',
  phone_number: null,
  state: 'AZ',
  zip: '85001',
} satisfies PersonalData;

/**
 * Empty lists rather than missing keys, so that a reader can loop over them without a check.
 */
export const SampleInstallsReply = { status: 'ok', active: [], inactive: [] };

export const SampleActionsToday = { status: 'ok', result: { actions: [], installs: [] } };

/**
 * Gives the first and last time the same value, even when the count is above 1. The count is text:
 * `happened('09:21:02', '3')` has '2021-03-02 09:21:02 -0700' twice and the count '3'.
 */
const happened = (time: string, count = '1') => ({
  first_at: `2021-03-02 ${time} -0700`,
  last_at: `2021-03-02 ${time} -0700`,
  count,
});

/**
 * `SampleTarget` lists this one array under both `profiles_json` and `profiles`.
 */
const profileNames = [
  'Stride Field',
  'All Users -  Android',
  'All Users Push Message',
  'Onboarding ALL',
  'Exclude Female',
  'Under 3 days no redemptions',
  'ALL_SPORTS_PROGRAMS',
  'Missing Phone Number',
  'All Users',
];

/** The advertisement that brought the member, as the attribution service reported it. */
const campaign = {
  media_source: 'Facebook Ads',
  campaign: 'Breakers Android Spring',
  app_version: '3.45.1',
  fb_campaign_id: '23840000000000101',
  app_name: 'Breakers Rewards',
  fb_adgroup_id: '23840000000000303',
  fb_campaign_name: 'Breakers Android Spring',
  event_time: '2021-03-02 16:13:58',
  fb_adgroup_name: 'Free Gear Video',
  fb_adset_id: '23840000000000202',
  fb_adset_name: 'Fans 25 and up',
  af_channel: 'AudienceNetwork',
  advertising_id: '8d2f7a41-60be-4c93-a5d7-1e93cb20f4a8',
  event_time_selected_timezone: '2021-03-02 09:13:58.000-0700',
};

/**
 * The times agree with the member's: the app starts at 09:14:26, the account follows at 09:14:27
 * and this record at 09:14:28, and its last update comes just after the last `app_resume`. In the
 * attribution, `event_time` has no offset and is in UTC: 16:13:58 is the 09:13:58 -0700 given
 * beside it. The campaign appears twice, inside `appsflyer_data` and spread next to it, so a
 * change to `campaign` reaches both places.
 */
export const SampleTarget = {
  id: 77120,
  player_id: PLAYER_ID,
  programs: [PROGRAM_SLUG],
  sports_teams: null,
  members: { [PROGRAM_SLUG]: MEMBER_GUID },
  developer: false,
  tester: null,
  platforms: ['android'],
  latitude: 33.4484,
  longitude: -112.074,
  country: 'US',
  state: 'AZ',
  city: 'Sampleton',
  zip: '85001',
  xp: 25,
  gender: 'female',
  account_created_at: '2021-03-02',
  active_age: 0,
  install_age: 0,
  usage_days: 0,
  inactive_days: 0,
  session_first: '2021-03-02',
  session_last: '2021-03-02',
  session_count: null,
  session_avg_daily: null,
  session_avg_duration: null,
  sponsor_guard: null,
  prime_time: null,
  events: {
    advertising_id_enabled: happened('09:14:31'),
    app_pause: happened('09:21:02', '3'),
    app_resume: happened('09:22:47', '3'),
    apps_flyer_data_synced_up: happened('09:14:35'),
    app_start: happened('09:14:26'),
    easy_points_level_0: happened('09:15:10'),
    orbexa_click: happened('09:17:44', '2'),
    orbexa_click_goto_store: happened('09:17:49', '2'),
    orbexa_detail_view: happened('09:17:12', '4'),
    orbexa_install_pressed: happened('09:17:43', '2'),
    orbexa_start_install: happened('09:17:43', '2'),
    points_earned: happened('09:20:18', '5'),
    scroll_home_feed: happened('09:16:03', '12'),
    test_onboarding: happened('09:14:52'),
    'test_onboarding_home2/home_feed6': happened('09:14:53'),
  },
  created_at: '2021-03-02T09:14:28.102-07:00',
  updated_at: '2021-03-02T09:22:48.660-07:00',
  session_avg_points: null,
  redemption_count: null,
  redemption_points: null,
  profiles_json: profileNames,
  time_zone: 'America/Phoenix',
  time_zone_offset: -7,
  age_min: 46,
  age_max: 0,
  attribution: {
    id: '61840',
    install_time: '2021-03-02 16:13:40',
    platform: 'android',
    app_id: PACKAGE_NAME,
    af_media_source: 'Facebook Ads',
    af_campaign_name: campaign.campaign,
    event_type: 'install',
    af_device_id: '1614701600000-5550123456789012345',
    appsflyer_data: {
      ...campaign,
      app_id: PACKAGE_NAME,
      event_type: 'install',
      platform: 'android',
    },
    created_at: '2021-03-02T09:14:36.004-07:00',
    updated_at: '2021-03-02T09:14:36.004-07:00',
    ...campaign,
  },
  orbexa_revenue: 0,
  interstitial_revenue: 0,
  interstitial_ctr: 0,
  total_revenue: 0,
  test_groups: null,
  cpi: null,
  rewarded_offers_available: 10,
  push_enabled: true,
  daily_ongoing_usage_installs: null,
  first_redemption_created_at: null,
  elite: false,
  orbexa_installs: 0,
  ignore: null,
  ignore_reason: null,
  phone_number: '',
  confirmed_phone_number: '',
  build_version: '3.45.1',
  remote_release_version: '1614643200',
  cpi_blended: null,
  profile_ids: [12, 18, 23, 31, 44, 52, 67, 80],
  profiles: profileNames,
};

/**
 * Shared by the question and its choices, which point back to it through `trivia_question_id`.
 */
const QUESTION_ID = 3120;
/**
 * Spread into the question and each choice, so they all carry the same times.
 */
const questionTimes = {
  created_at: '2021-03-02T09:30:00.000-07:00',
  updated_at: '2021-03-02T09:30:00.000-07:00',
};

/**
 * Choices are wrong unless the third argument says otherwise, so a question needs exactly one call
 * with true to have a single right answer.
 */
const choice = (id: number, body: string, correct = false) => ({
  id,
  trivia_question_id: QUESTION_ID,
  body,
  correct,
  ...questionTimes,
});

/**
 * The right answer stands first in the list, and the ids run downwards, so neither the order nor
 * the ids are shuffled here. The author is member 1, not the sample member.
 */
export const SampleQuestions = [
  {
    id: QUESTION_ID,
    body: 'Test Question',
    member_id: 1,
    approved: null,
    ...questionTimes,
    quality: null,
    difficulty: null,
    total_answers: null,
    total_ratings: null,
    rejected_reason_cd: null,
    active: true,
    points_awarded: false,
    choices: [
      choice(12484, 'Test Correct Answer', true),
      choice(12483, 'Test Option 1'),
      choice(12482, 'Test Option 2'),
      choice(12481, 'Test Option 3'),
    ],
    errors: {},
  },
];

/**
 * Follows the same team that `SampleMember` has as her own, with the same logo. `colors` is a
 * single text with hex colors separated by commas, without spaces.
 */
export const SampleSubscriptions = [
  {
    id: 6601,
    player_id: PLAYER_ID,
    key_type: 'team',
    key: TEAM_SLUG,
    created_at: '2021-03-02T09:15:02.000-07:00',
    updated_at: '2021-03-02T09:15:02.000-07:00',
    active: true,
    program_id: PROGRAM_ID,
    fullname: 'Harbor City Breakers',
    colors: '#0b3c5d,#d9b310,#ffffff',
    headshot: TEAM_LOGO,
  },
];

/**
 * Has the same fields as the entry above, but another team and the next id, so a copy can join
 * that list without a clash. A copy for a further team needs its own `id`, `key`, `fullname`,
 * `colors` and `headshot`.
 */
export const SubscriptionTemplate = {
  id: 6602,
  player_id: PLAYER_ID,
  key_type: 'team',
  key: 'nhl-cedar-falls-lumberjacks',
  created_at: '2021-03-02T09:16:40.000-07:00',
  updated_at: '2021-03-02T09:16:40.000-07:00',
  active: true,
  program_id: PROGRAM_ID,
  fullname: 'Cedar Falls Lumberjacks',
  colors: '#1f4d2e,#d9b26f',
  headshot: `${SAMPLE_PICTURES}/teams/nhl-cedar-falls-lumberjacks.png`,
};

/**
 * The contest ends a millisecond before 10:00, so it doesn't overlap one that starts on the hour.
 * The text repeats the rules held in the fields: ten `fist_bump` events make an entry, and a null
 * maximum matches 'as often as you like'. The 45,000 points for a $5 card equal the member's
 * `prize_variant`.
 */
export const SampleHourlyPrize = {
  id: 81250,
  contest_id: 5,
  contest_schedule_id: 204,
  start_at: '2021-03-02T09:00:00.000-07:00',
  end_at: '2021-03-02T09:59:59.999-07:00',
  confirm_winner: false,
  notes: null,
  call_to_action: 'Fist Bump Now! ',
  body: 'Do 10 fist bumps and get a free entry to win this prize. Enter as often as you like!',
  entry_type: 'by_event',
  entry_event_name: 'fist_bump',
  entry_event_count: 10,
  entry_event_target: 'fist_bump',
  entry_points: null,
  max_entries_per_player: null,
  priority: 1,
  name: '$5 Amazon Gift Card',
  prize_type: 'points_awarded',
  assets_folder: `${SAMPLE_PICTURES}/contests/five-dollar-gift-card`,
  points: 45000,
  prize_target: '',
  event_count: 0,
  entry_count: 0,
  previous_winner: { id: 2, name: 'Robin T.', avatar: `${SAMPLE_PICTURES}/avatars/winner.png` },
};

/**
 * These two ids link the action, the bonus and the installed app below. Change them here, not in a
 * single template, or the records no longer belong together.
 */
const INSTALLED_OFFER_ID = 2188;
const INSTALLED_APP_ID = 990145;

/**
 * Its id is 2190, so as it stands this is not the offer of the installed app below. `id` and
 * `offer_id` repeat the same number, and a copy with a new id has to set both. `cpa_goal` is the
 * text 'false', which counts as true in a condition. `app` and `bonuses` are empty.
 */
export const OfferTemplate = {
  id: 2190,
  uid: 'fairway_rounds_android_us',
  title: 'Fairway Rounds',
  display_title: 'Fairway Rounds',
  image: `${SAMPLE_PICTURES}/orbexa/production/app/5190/screenshot_1.jpg`,
  icon: `${SAMPLE_PICTURES}/orbexa/production/app/5190/icon.jpg`,
  points: 1000,
  platform: 'android',
  call_to_action: 'Play Rounds Daily & Purchase',
  has_bonuses: true,
  cpa_goal: 'false',
  cpa_event_name: '',
  tracking_pixel: '',
  target_usage_days: 60,
  click_url: 'https://clicks.example.com/fairway-rounds',
  campaign_type: 'ongoing_usage',
  rewarded: true,
  app: {},
  offer_id: 2190,
  description: '',
  featureable: true,
  bonuses: [],
  link_check_rate: 0.0001,
  install_count: 20535,
  ox_click_url: 'http//clicks.example.com',
};

/**
 * A plain step, with no points, payout or bonus attached. It happens at 10:02:15, the moment that
 * `InstalledAppTemplate` gives as its last use.
 */
export const ActionTemplate = {
  id: 4400871,
  name: null,
  consumer_id: 33018,
  device_id: 47102,
  offer_id: INSTALLED_OFFER_ID,
  created_at: '2021-03-02T10:02:15.000-07:00',
  updated_at: '2021-03-02T10:02:15.000-07:00',
  action_type: 'step',
  installed_app_id: INSTALLED_APP_ID,
  payout: null,
  points: null,
  offer_bonus_id: null,
  postback_id: null,
  duration: null,
  total_usage: null,
};

/**
 * The caps match the title: one a day and 30 in total. This form differs from the bonuses in the
 * sample activities: `bonus_type` and `hidden_until` are numbers here and text there, while
 * `locked_until` is text in both. `available` is true although the bonus is hidden and locked, so
 * the three flags have to be read separately.
 */
export const BonusTemplate = {
  id: 510,
  offer_id: INSTALLED_OFFER_ID,
  title: 'Buy 8M coins! $9.99 (1 daily/30 total)',
  description: '',
  points: 10500,
  postback_event_name: 'purchase_coinpack3',
  position: 17,
  daily_cap: 1,
  total_cap: 30,
  created_at: '2021-02-11T11:20:09.000-07:00',
  updated_at: '2021-02-11T11:20:09.000-07:00',
  reward_response: null,
  unlocks_ongoing_usage: false,
  complete_count: null,
  locked_until: 'Complete Level 1',
  hidden_until: 403,
  payout: 3.5,
  bonus_type: 1,
  popularity: 1,
  postback_revenue: null,
  available: true,
  total_capped: 0,
  daily_capped: 0,
  completed: false,
  hidden: true,
  locked: true,
};

/**
 * `expires_at` lies exactly seven days after `last_used_at`. `expires_in` is a fixed text that is
 * not computed from it, so a copy with another date keeps '6 days' until that is set too. The
 * empty `actions`, `bonuses` and `offer` are objects shared by shallow copies; replace them in a
 * copy instead of adding to them.
 */
export const InstalledAppTemplate = {
  id: INSTALLED_APP_ID,
  created_at: '2021-03-02T09:58:33.000-07:00',
  offer_id: INSTALLED_OFFER_ID,
  has_postback: false,
  confirmed_at: null,
  store_app_id: 5188,
  payout: 0.25,
  point_potential: null,
  completed_at: null,
  available_points: 1515935,
  campaign_type: 'ongoing_usage',
  daily_points: 10,
  opened_at: null,
  last_used_at: '2021-03-02T10:02:15.000-07:00',
  total_usage: null,
  actions: [],
  step_count: 0,
  bonuses: [],
  ongoing_usage_unlocked: true,
  offer: {},
  expires_at: '2021-03-09T10:02:15.000-07:00',
  expires_in: '6 days',
};
