import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import type { InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { Offer } from '../lib/records/OfferModel';
import { rememberAccount } from '../lib/rememberAccount';
import { AppAvailability } from '../platform/appAvailability';
import { leaveOffer } from './leaveOffer';
import { canCountToday } from './pendingDays';
import { usageDays } from './usageTarget';

/**
 * How the confirmation of an install ended. "noResponse" means that the response was lost, so it has to be
 * retried.
 */
type InstallOutcome = 'confirmed' | 'refused' | 'noResponse' | 'missing';

/** The confirmations in progress, by the ID of their offer. */
const confirming = new Map<unknown, Promise<InstallOutcome>>();

/** Whether offers can earn points today, opening their apps, and confirming installs. */
export const Usage = {
  canToday(offer?: Offer | null): boolean {
    if (!offer?.rewarded) return true;
    const { Install, Network } = Lib.Orbexa;
    const app = Install.forOffer(offer);
    const isDaily = offer.campaign_type === 'ongoing_usage';
    if (!app) return !isDaily || !Network.hasReachedRewardedInstallLimit();

    const paidDays = app.step_count;
    if (/cpi|cpa/.test(app.offer?.campaign_type ?? '')) return true;
    if (paidDays !== null && paidDays < 1 && !TestMode.testing) return true;
    if (isDaily && (paidDays ?? 0) >= 4 && !app.confirmed_at) return false;
    // The payment of today may have been for an earlier day.
    if (Network.actionsToday(offer).length && !canCountToday(app)) return false;
    if (!isDaily || (paidDays ?? 0) < 3) return !app.completed_at;
    // From the fourth day on, an app pays for the rest of its days, and for its goals.
    const hasDaysLeft = !app.completed_at && (paidDays ?? 0) < usageDays(offer);
    return hasDaysLeft || Boolean(app.bonuses?.length);
  },

  /** Whether an installed app pays for days of use. Some apps do so only after a first goal. */
  paysDays: ({ offer, ongoing_usage_unlocked }: InstalledApp): boolean =>
    Boolean(offer?.rewarded) && ongoing_usage_unlocked !== false,
  /** Whether a day of use of an installed app was paid today. */
  isPaidToday: ({ offer }: InstalledApp): boolean =>
    Lib.Orbexa.Network.actionsToday(offer).length > 0,

  /** Whether an offer can't earn any more points today. */
  isDone: (offer: Offer): boolean =>
    !Usage.canToday(offer) || Boolean(Lib.Orbexa.Install.forOffer(offer)?.completed_at),

  /** Starts a session for an app and opens it. Returns whether it opened. */
  async use(offer: Offer | null | undefined, app: InstalledApp): Promise<boolean> {
    const { Install, Network } = Lib.Orbexa;
    const isCounted = offer?.campaign_type === 'cpa' || Lib.AppUsage.permitted;
    if (!isCounted && offer?.campaign_type === 'cpi' && (app.step_count ?? 0) > 1) {
      Lib.AppUsage.requestPermission();
      return false;
    }
    if (!(await Lib.InstallUsage.start_usage(app))) return false;
    return new Promise((resolve) => {
      const onOpened = () => {
        Install.opened(app, true);
        resolve(true);
      };
      const onMissing = () => {
        Usage.onAppMissing(app);
        resolve(false);
      };
      AppAvailability.launchApp(Network.getAppId(app) ?? '', onOpened, onMissing);
    });
  },

  /** Handles an app that should be on the phone but doesn't open. */
  async onAppMissing(app: InstalledApp): Promise<void> {
    // On iPhones we can't open other apps. The member can, and the time in the background counts.
    if (Lib.Build.isIOS()) {
      Lib.Modals.alert('Please open it from your home screen.', app.offer?.display_title);
      return;
    }
    Lib.Event.track('orbexa_usage_not_installed');
    Lib.InstallUsage.clear_usage();
    const session = Lib.InstallUsage.app_session_active();
    if (session?.installed_app_id === app.id) Lib.InstallUsage.delete_app_session(session?.id);
    const text = 'Looks like this app is not installed on this device anymore.';
    Lib.Modals.alert(text, 'Uh Oh');
    if (!app.id || !(await Lib.Orbexa.Network.reportUninstalledApp(app.id))) return;
    Lib.Orbexa.Network.refresh_cache();
    leaveOffer(app.offer);
  },

  /** Confirms an install with the server, else with the phone. Asks the member why when the app is missing. */
  confirmInstall(offer: Offer): Promise<InstallOutcome> {
    const running = confirming.get(offer.id);
    if (running) return running;
    const outcome = confirm(offer).finally(() => confirming.delete(offer.id));
    confirming.set(offer.id, outcome);
    return outcome;
  },

  /** Handles an install that the server already knows of. */
  onInstallFound(offer: Offer, app: InstalledApp) {
    Lib.Orbexa.Install.opened(app, true);
    Usage.onInstallConfirmed(offer, app);
  },

  /** Runs once for each confirmed install. */
  onInstallConfirmed(offer: Offer, app: InstalledApp) {
    const attributes = Lib.Orbexa.Network.eventAttributes(offer);
    if (offer.campaign_type !== 'app_battle') Lib.Event.track('orbexa_install', attributes);
    if (offer.rewarded) Lib.Orbexa.Network.setInstalledFirstApp();
    if (!Lib.AppUsage.supported()) countFirstUse(app);
    Lib.AppInstall.forget(offer);
  },

  logPurchase: (offer: Offer) =>
    Lib.Event.logPurchase(offer.payout, Lib.Orbexa.Network.eventAttributes(offer)),
};

async function confirm(offer: Offer): Promise<InstallOutcome> {
  const { Install, Modals, Network, Offer } = Lib.Orbexa;
  if (!Offer.isWellFormed(offer)) {
    Lib.Developer.warn('orbexa_network:usage', 'confirmInstall:invalid offer object');
    return 'refused';
  }
  const isSameAccount = rememberAccount();
  await Install.index_unthrottled();
  if (!isSameAccount()) return 'noResponse';
  const known = Install.forOffer(offer);
  // iPhones don't tell which apps are installed, so the server's record is enough.
  if (known && (known.confirmed_at || Lib.Build.isIOS())) {
    Usage.onInstallFound(offer, known);
    return 'confirmed';
  }
  if (!(await Install.check(offer))) {
    if (Lib.Build.isIOS()) return 'noResponse';
    Lib.Event.track('orbexa_install_fail', Network.eventAttributes(offer));
    Modals.installIncomplete(offer);
    return 'missing';
  }
  const app: InstalledAppModel | null | undefined = await Install.create(offer);
  if (app === undefined) return 'noResponse';
  if (app === null) {
    Lib.AppInstall.handleAppInstallCanceled(offer);
    Modals.installRefused(offer);
    return 'refused';
  }
  Usage.onInstallConfirmed(offer, app);
  return 'confirmed';
}

/**
 * On phones that don't count use, the time in the background since the member went to the store counts as
 * the first use.
 */
function countFirstUse(app: InstalledApp) {
  const isLong = Lib.AppInstall.secondsAway(app.offer_id) >= 300;
  Lib.InstallUsage.add_installing_usage(app);
  if (app.confirmed_at || !(Lib.Member.age() < 7) || !isLong || !app.offer) return;
  Lib.Event.track('install_confirmed_2_min_away_track_usage');
}
