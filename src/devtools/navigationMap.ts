/*
 * Maps the app's screens to entries that open them from the developer menu. Entries made by screen
 * follow a route with parameters, those made by home replace the home route and reset the router,
 * and a few open a fork that asks for a variant first. The forks turn their table of titles and
 * routes into choices through optionsOf. The map is built while the module loads, so it can use
 * the function declarations below it, but nothing is opened until open() is called.
 */
import type { RouteName } from '../app/navigation/RouteRegistry';
import type { HomeRoute } from '../lib/edition/Mentorix';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { sampleOf } from './samples/sampleOf';
import { SampleClaimedGiftCards, SampleRedemption } from './samples/sampleRedemptions';

interface Entry {
  text: string;
  /**
   * The unknown result lets plain functions and the async showArticle both serve as entries; a
   * caller cannot count on a certain value.
   */
  open(): unknown;
}

/** All screens, grouped by the part of the app that they belong to. */
export const navigationMap: Record<string, readonly Entry[]> = {
  'Account Creation (PlayerSetup)': [
    screen('team_picker'),
    screen('gender_picker'),
    screen('age_picker'),
    screen('age_picker_v2'),
    screen('recruit_setup'),
    screen('gift_card_picker'),
    screen('push_permissions_setup'),
  ],
  Onboarding: [
    { text: 'home_feed8 (Onboarding)', open: showOnboardingHome },
    screen('step_completion', undefined, { title: 'Step 7', points: 5000 }),
    screen('onboarding_completion'),
    screen('onboarding_skip_prize'),
  ],
  Feeds: [
    home('home_feed6', 'home_feed6 (Legacy)'),
    home('home_feed7', 'home_feed7 (Smart Feed)'),
    home('tabs', 'tabs (Post-Onboarding)'),
  ],
  'App Start Issues': [
    screen('technical_difficulties'),
    screen('technical_difficulties', 'technical_difficulties (system maintenance)', {
      forceSystemMaintenanceMessage: true,
    }),
    { text: 'memberDisabled (options)', open: chooseReason },
  ],
  Elite: [screen('elite_details'), screen('elite_joined')],
  Orbexa: [screen('myapps'), screen('my_downloaded_apps'), screen('more_apps')],
  Rewards: [
    { text: 'prizes (options)', open: choosePrizes },
    screen('redemptions'),
    { text: 'redemption (RedemptionDetail)', open: chooseRedemption },
    screen('gift_cards/claimed'),
    screen('redemption/flow'),
    screen('sticker_form'),
  ],
  Surveys: [
    screen('om_surveys/home', 'om_surveys/home (Gleam Answers)'),
    screen('innovate_completion'),
    screen('survey'),
    screen('takesurvey'),
  ],
  Legal: [screen('rules'), screen('terms'), screen('privacy')],
  Misc: [
    screen('app_battle'),
    screen('fist_bump'),
    screen('hourly_prize'),
    screen('loader'),
    screen('messages'),
    screen('more', 'more (Onboarding Menu)'),
    screen('my_profile'),
    { text: 'news', open: showArticle },
    screen('points'),
    screen('support_view'),
    screen('trivia/home'),
    screen('turn-on-ad-tracking'),
    screen('winners'),
  ],
};

/** Opens a screen. With `fromMenu`, steps of the setup lead back here. */
function screen(route: RouteName, text: string = route, params: object = {}): Entry {
  // The text is added only if it differs from the route: screen('terms') hands over route and
  // fromMenu, while screen('more', 'more (Onboarding Menu)') also hands over that text. Spreading
  // false adds nothing. fromMenu comes last, so params cannot switch it off.
  const handedOver = { route, ...(text !== route && { text }), ...params, fromMenu: true };
  return { text, open: () => Lib.Router.follow(route, handedOver) };
}

function home(route: RouteName, text: string): Entry {
  return {
    text,
    open() {
      // Set before the reset, so that code reading homeRoute during hardReset already finds the
      // new route.
      handles.homeRoute = route;
      Lib.Router.hardReset(route);
    },
  };
}

/** Shows the onboarding home. Until the app restarts, the member counts as being in the onboarding. */
function showOnboardingHome() {
  const route: HomeRoute = 'home_feed8';
  // Both overrides replace methods on the shared objects, so every later call through Lib.Member
  // and Lib.Mentorix gets these answers. They have to be in place before the reset below.
  Object.assign(Lib.Member, { isOnboarding: () => true });
  Object.assign(Lib.Mentorix, { getHomeRoute: () => route });
  handles.homeRoute = route;
  Lib.Router.hardReset(route);
  // The home screen is opened even without features; the alert then tells why it has no steps to
  // show.
  if (!Lib.Member.getFeatures(true).length) {
    Lib.Modals.alert('The servers have no first steps for this member.');
  }
}

/**
 * The question is always "Choose route". chooseReason calls optionsOf itself because it asks
 * something else.
 */
const chooseRoute = (headline: string, options: Record<string, [RouteName, object?]>) =>
  Lib.Modals.fork(headline, 'Choose route', optionsOf(options));

const optionsOf = (options: Record<string, [RouteName, object?]>) =>
  Object.entries(options).map(([title, [route, params]]) => ({
    title,
    // Each press passes a new object, and a route without params gets an empty one, since
    // spreading undefined adds nothing.
    callback: () => Lib.Router.follow(route, { ...params }),
  }));

function chooseReason() {
  // The declared return type keeps the pair a tuple, as optionsOf demands; an inferred type would
  // be a plain array of mixed values.
  const disabled = (disabledReason: string): [RouteName, object] => [
    'memberDisabled',
    { disabledReason },
  ];
  const reasons = {
    Unspecified: disabled(''),
    'App Version Too Old': disabled('below_min_version'),
    'Phone Verification Failed': disabled('phone_verification'),
    'Out Of Country': disabled('out_of_country'),
    'Emulator Detected': disabled('emulator_detected'),
  };
  Lib.Modals.fork('MemberDisabled', 'Choose disabled reason', optionsOf(reasons));
}

/**
 * The first two choices open the same route and differ only in the page parameter.
 */
function choosePrizes() {
  chooseRoute('Rewards', {
    'Tab 1 (Gear)': ['prizes'],
    'Tab 2 (Gift Cards)': ['prizes', { page: 'GIFT CARDS' }],
    'Gear (DEV-ONLY ACCESS)': ['dev_gear'],
    'My Gift Cards': ['gift_cards/claimed'],
  });
}

function chooseRedemption() {
  // If the list of samples is empty, the screen is opened with an empty redemption instead of
  // failing here.
  const card = SampleClaimedGiftCards[0]?.redemption ?? {};
  chooseRoute('Redemption Details', {
    'Gift Card': ['redemption', { redemption: sampleOf(card) }],
    'TODO: Gear': ['redemption', { redemption: sampleOf(SampleRedemption) }],
  });
}

async function showArticle() {
  const page = await Lib.Content.page();
  // Takes the first block with the template "news". A missing page and a page without such a block
  // both end in the alert.
  const content = page?.find(({ template }) => template === 'news');
  if (content) Lib.Router.follow('news', { content });
  else Lib.Modals.alert('No news came.');
}
