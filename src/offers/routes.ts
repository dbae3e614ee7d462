import type { Routes, RoutesToCome } from '../lib/routes';

export const routes = {} as const satisfies Routes;

/** Screens that are opened already and still to be built: until then a plain page shows. */
export const toCome = {
  web_offers: {},
  redirect_tracker: { needs: ['offer'] },
  hof_special: {},
  request_usage_stat_permissions_button: {},
  request_usage_stat_permissions: {},
  request_adid: {},
  featured_offer: { params: { featured: true } },
  appthis_carosel: {},
  orbexa_carosel: {},
  orbexa_carosel_simple: {},
  offer: {},
  my_downloaded_apps: {},
  'offers/detail': {},
  offer_detail: {},
  more_apps: {},
  offers: {},
  app_launch_tracker_view: {},
  'sponsor-approval': {},
} as const satisfies RoutesToCome;
