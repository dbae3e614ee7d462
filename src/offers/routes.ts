import { type Routes, toCome } from '../lib/routes';

export const routes = {
  web_offers: toCome,
  redirect_tracker: { needs: ['offer'] },
  hof_special: toCome,
  request_usage_stat_permissions_button: toCome,
  request_usage_stat_permissions: toCome,
  request_adid: toCome,
  featured_offer: { params: { featured: true } },
  appthis_carosel: toCome,
  orbexa_carosel: toCome,
  orbexa_carosel_simple: toCome,
  offer: toCome,
  my_downloaded_apps: toCome,
  'offers/detail': toCome,
  offer_detail: toCome,
  more_apps: toCome,
  offers: toCome,
  app_launch_tracker_view: toCome,
  'sponsor-approval': toCome,
} satisfies Routes;
