import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {
  more_apps: { load: () => require('./browsing/MoreApps').MoreApps },
  offers: { load: () => require('./browsing/MoreApps').MoreApps },
  offer: { load: () => require('./browsing/OfferDetailView').OfferDetailView },
  offer_detail: { load: () => require('./browsing/OfferDetailView').OfferDetailView },
  'offers/detail': { load: () => require('./browsing/OfferDetailView').OfferDetailView },
  featured_offer: {
    load: () => require('./browsing/FeaturedOffer').FeaturedOffer,
    params: { featured: true },
  },
  redirect_tracker: {
    load: () => require('./store/RedirectTrackerView').RedirectTrackerView,
    needs: ['offer'],
  },
} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  web_offers: {},
  hof_special: {},
  request_usage_stat_permissions_button: {},
  request_usage_stat_permissions: {},
  request_adid: {},
  appthis_carosel: {},
  orbexa_carosel: {},
  orbexa_carosel_simple: {},
  my_downloaded_apps: {},
  app_launch_tracker_view: {},
  'sponsor-approval': {},
} as const satisfies RoutesToCome;
