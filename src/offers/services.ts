import type { Loaded } from '../lib/Lib';

/** The services of `Lib.Orbexa`. Each module is loaded when it is first used. */
export const orbexa = {
  AdCarouselSimple: () =>
    (require('./strips/AdCarouselSimple') as typeof import('./strips/AdCarouselSimple'))
      .AdCarouselSimple,
  AppLaunchTracker: () =>
    (require('./myApps/AppLaunchTracker') as typeof import('./myApps/AppLaunchTracker'))
      .AppLaunchTracker,
  Challenge: () => (require('./Challenge') as typeof import('./Challenge')).Challenge,
  Install: () => (require('./Install') as typeof import('./Install')).Install,
  Modals: () => (require('./Modals') as typeof import('./Modals')).Modals,
  Network: () => (require('./Network') as typeof import('./Network')).Network,
  Offer: () => (require('./Offer') as typeof import('./Offer')).Offer,
  OfferProgress: () =>
    (require('./activities/OfferProgress') as typeof import('./activities/OfferProgress'))
      .OfferProgress,
  OfferView: () =>
    (require('./browsing/OfferView') as typeof import('./browsing/OfferView')).OfferView,
  Usage: () => (require('./Usage') as typeof import('./Usage')).Usage,
};

/** Each module is loaded when it is first used. */
export const services = {
  ActivityButton: () =>
    (require('./activities/ActivityButton') as typeof import('./activities/ActivityButton'))
      .ActivityButton,
  ActivitySkipTracker: () =>
    (require('./ActivitySkipTracker') as typeof import('./ActivitySkipTracker'))
      .ActivitySkipTracker,
  AppUsageFound: () =>
    (require('./activities/AppUsageFound') as typeof import('./activities/AppUsageFound'))
      .AppUsageFound,
  OnboardingCarousel: () =>
    (require('./strips/OnboardingCarousel') as typeof import('./strips/OnboardingCarousel'))
      .OnboardingCarousel,
  OnboardingCarouselV2: () =>
    (require('./strips/OnboardingCarouselV2') as typeof import('./strips/OnboardingCarouselV2'))
      .OnboardingCarouselV2,
  OnboardingCarouselV3: () =>
    (require('./strips/OnboardingCarouselV3') as typeof import('./strips/OnboardingCarouselV3'))
      .OnboardingCarouselV3,
  OfferChallenge: () =>
    (require('./activities/OfferChallenge') as typeof import('./activities/OfferChallenge'))
      .OfferChallenge,
  RequestUsageStatsPermissions: () =>
    (
      require('./activities/RequestUsageStatsPermissions') as typeof import('./activities/RequestUsageStatsPermissions')
    ).RequestUsageStatsPermissions,
};

/** These modules are loaded at the start, because they listen to events. */
export const listeners = {
  AppInstall: () => (require('./AppInstall') as typeof import('./AppInstall')).AppInstall,
  AppUsage: () => (require('./AppUsage') as typeof import('./AppUsage')).AppUsage,
  InstallUsage: () => (require('./InstallUsage') as typeof import('./InstallUsage')).InstallUsage,
  Orbexa: () => (require('./Orbexa') as typeof import('./Orbexa')).Orbexa,
};

declare module '../lib/Lib' {
  interface Services extends Loaded<typeof services>, Loaded<typeof listeners> {}
}
