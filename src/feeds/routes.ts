import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {
  promos: { load: () => require('../tiles/HomeFeedEmptyTile').HomeFeedEmptyTile },
  home: { load: () => require('./HomeRouter').HomeRouter },
  myapps: { load: () => require('./MyApps').MyApps },
  my_profile: { load: () => require('./MyProfile').MyProfile },
  play_on: { load: () => require('./PlayOn').PlayOnScreen },
  come_back: { load: () => require('./ComeBack').ComeBackScreen },
  news: { load: () => require('./content/BaseContent').BaseContent, needs: ['content'] },
  twitter_post: { load: () => require('./content/BaseContent').BaseContent, needs: ['content'] },
  instagram: { load: () => require('./content/BaseContent').BaseContent, needs: ['content'] },
  custom_component: {
    load: () => require('./content/CustomComponent').CustomComponent,
    needs: ['content'],
  },
  article: { load: () => require('./content/Article').Article },
  content: { load: () => require('./content/Article').Article },
  feed: { load: () => require('./content/ContentFeed').ContentFeed },
  webview: { load: () => require('./content/WebBrowser').WebBrowser },
  rules: { load: () => require('./content/LegalPage').Rules, transition: 'vertical' },
  privacy: { load: () => require('./content/LegalPage').Privacy, transition: 'vertical' },
  terms: { load: () => require('./content/Terms').Terms, transition: 'vertical' },
} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  promo_slider: {},
  home_feed0: {},
  home_feed1: {},
  home_feed2: {},
  home_feed3: {},
  home_feed4: {},
  home_feed5: {},
  home_feed6: {},
  home_feed7: {},
  home_feed8: { transition: 'none' },
} as const satisfies RoutesToCome;
