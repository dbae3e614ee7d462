/*
 * Maps route names to the screens of the feeds and their content. Each `load` holds its own
 * require, so importing this table doesn't evaluate the screens; a module runs when its route is
 * first loaded, unless something else has imported it. Later calls get the same component from the
 * module cache. `needs` and `transition` are plain data beside the loader.
 */
import type { Routes, RoutesToCome } from '../lib/routes';

/**
 * The keys are the names that callers pass to open a screen, so renaming one breaks them. Several
 * names may share a component: `article` and `content` both load Article. `satisfies` checks the
 * entries against Routes, while `as const` keeps their literal types.
 */
export const routes = {
  promos: { load: () => require('../tiles/HomeFeedEmptyTile').HomeFeedEmptyTile },
  home: { load: () => require('./HomeRouter').HomeRouter },
  home_feed0: { load: () => require('./legacy/fixedFeeds').HomeFeed0PreRelease },
  home_feed1: { load: () => require('./legacy/fixedFeeds').HomeFeed1 },
  home_feed2: { load: () => require('./legacy/fixedFeeds').HomeFeed2 },
  home_feed3: { load: () => require('./legacy/fixedFeeds').HomeFeed3 },
  home_feed4: { load: () => require('./legacy/fixedFeeds').HomeFeed4 },
  home_feed5: { load: () => require('./legacy/fixedFeeds').HomeFeed5 },
  home_feed6: { load: () => require('./legacy/HomeFeed6').HomeFeed6 },
  home_feed7: { load: () => require('./HomeFeed7View').HomeFeed7View },
  home_feed8: { load: () => require('./HomeFeed8View').HomeFeed8View, transition: 'none' },
  myapps: { load: () => require('./MyApps').MyApps },
  my_profile: { load: () => require('./MyProfile').MyProfile },
  play_on: { load: () => require('./PlayOn').PlayOnScreen },
  come_back: { load: () => require('./ComeBack').ComeBackScreen },
  news: { load: () => require('./content/BaseContent').BaseContent, needs: ['content'] },
  twitter_post: { load: () => require('./content/BaseContent').BaseContent, needs: ['content'] },
  instagram: { load: () => require('./content/BaseContent').BaseContent, needs: ['content'] },
  custom_component: {
    // The export must be named exactly as in the module, since a wrong name would yield undefined
    // instead of a screen.
    load: () => require('./content/CustomComponent').CustomComponent,
    needs: ['content'],
  },
  promo_slider: { load: () => require('./content/PromoSlider').PromoSlider },
  article: { load: () => require('./content/Article').Article },
  content: { load: () => require('./content/Article').Article },
  feed: { load: () => require('./content/ContentFeed').ContentFeed },
  webview: { load: () => require('./content/WebBrowser').WebBrowser },
  rules: { load: () => require('./content/LegalPage').Rules, transition: 'vertical' },
  privacy: { load: () => require('./content/LegalPage').Privacy, transition: 'vertical' },
  terms: { load: () => require('./content/Terms').Terms, transition: 'vertical' },
} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {} as const satisfies RoutesToCome;
