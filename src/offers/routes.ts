import type { Routes } from '../lib/routes';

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
  request_usage_stat_permissions: {
    load: () => require('./activities/UsageAccessScreen').UsageAccessScreen,
  },
  request_adid: { load: () => require('./activities/UsageAccessScreen').UsageAccessScreen },
  request_usage_stat_permissions_button: {
    load: () =>
      require('./activities/RequestUsageStatsPermissionsButton').RequestUsageStatsPermissionsButton,
    needs: ['message'],
  },
  my_apps: { load: () => require('./myApps/MyApps').MyApps },
  my_downloaded_apps: { load: () => require('./myApps/MyDownloadedApps').MyDownloadedApps },
  web_offers: { load: () => require('./myApps/WebOffers').WebOffers },
  'sponsor-approval': { load: () => require('./myApps/SponsorApproval').SponsorApproval },
  hof_special: { load: () => require('./myApps/HOFSpecial').HOFSpecial },
  app_launch_tracker_view: {
    load: () => require('./myApps/AppLaunchTrackerView').AppLaunchTrackerView,
    needs: ['installedApp'],
  },
  orbexa_carosel: { load: () => require('./strips/AdCarousel').AdCarouselScreen },
  appthis_carosel: { load: () => require('./strips/AdCarousel').AdCarouselScreen },
  orbexa_carosel_simple: {
    load: () => require('./strips/AdCarouselSimple').AdCarouselSimpleScreen,
  },
} as const satisfies Routes;
