import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import type { InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { Offer } from '../lib/records/OfferModel';
import { rememberAccount } from '../lib/rememberAccount';
import { AppAvailability } from '../platform/appAvailability';
import { leaveOffer } from './leaveOffer';
import { usageDays } from './usageTarget';

/** How the confirmation of an install ended. "unanswered": nobody could say, so it has to be tried again. */
type InstallOutcome = 'confirmed' | 'refused' | 'unanswered' | 'missing';

/** One confirmation of an install at a time. */
const confirming = new Map<unknown, Promise<InstallOutcome>>();

/** Whether offers can earn today, using their apps, and confirming installs. */
export const Usage = {
  canToday(offer?: Offer | null): boolean {
    if (!offer?.rewarded) return true;
    const { Install, Network } = Lib.Orbexa;
    const app = Install.forOffer(offer);
    const isDaily = offer.campaign_type === 'ongoing_usage';
    if (!app) return !isDaily || !Network.hasReachedRewardedInstallLimit();

    const steps = app.step_count;
    if (/cpi|cpa/.test(app.offer?.campaign_type ?? '')) return true;
    if (steps !== null && steps < 1 && !TestMode.testing) return true;
    if (isDaily && (steps ?? 0) >= 4 && !app.confirmed_at) return false;
    if (Network.actionsToday(offer).length) return false;
    if (!isDaily || (steps ?? 0) < 3) return !app.completed_at;
    const hasDaysLeft = !app.completed_at && (steps ?? 0) < usageDays(offer);
    return hasDaysLeft || Boolean(app.bonuses?.length);
  },

  /** Whether a day of use of an installed app was paid today. */
  isPaidToday: ({ offer }: InstalledApp): boolean =>
    Lib.Orbexa.Network.actionsToday(offer).length > 0,
  /** Whether using an installed app today can still earn a day. */
  earnsDay: (app: InstalledApp): boolean =>
    Boolean(app.offer?.rewarded) &&
    !app.completed_at &&
    Usage.canToday(app.offer) &&
    !Usage.isPaidToday(app),

  /** Whether an offer earns nothing more today. */
  isDone: (offer: Offer): boolean =>
    !Usage.canToday(offer) || Boolean(Lib.Orbexa.Install.forOffer(offer)?.completed_at),

  /** Starts a session for the app and opens it. Answers whether it has opened. */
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

  /** An app that should be on the phone does not open. */
  async onAppMissing(app: InstalledApp): Promise<void> {
    // An iPhone opens no other apps for us. The member can, and the time away counts.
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

  /** Asks the server first, then the phone. When the app is missing, the member is asked why. */
  confirmInstall(offer: Offer): Promise<InstallOutcome> {
    const running = confirming.get(offer.id);
    if (running) return running;
    const outcome = confirm(offer).finally(() => confirming.delete(offer.id));
    confirming.set(offer.id, outcome);
    return outcome;
  },

  /** The server knows of an install already. */
  onInstallFound(offer: Offer, app: InstalledApp) {
    Lib.Orbexa.Install.opened(app, true);
    Usage.onInstallConfirmed(offer, app);
  },

  /** What follows once for each install. */
  onInstallConfirmed(offer: Offer, app: InstalledApp) {
    const attributes = Lib.Orbexa.Network.eventAttributes(offer);
    if (offer.campaign_type !== 'app_battle') Lib.Event.track('orbexa_install', attributes);
    if (offer.rewarded) Lib.Orbexa.Network.setInstalledFirstApp();
    if (!Lib.AppUsage.counts()) countFirstUse(app);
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
  if (!isSameAccount()) return 'unanswered';
  const known = Install.forOffer(offer);
  // An iPhone does not tell what is on it: there the server's word is enough.
  if (known && (known.confirmed_at || Lib.Build.isIOS())) {
    Usage.onInstallFound(offer, known);
    return 'confirmed';
  }
  if (!(await Install.check(offer))) {
    if (Lib.Build.isIOS()) return 'unanswered';
    Lib.Event.track('orbexa_install_fail', Network.eventAttributes(offer));
    Modals.installIncomplete(offer);
    return 'missing';
  }
  const app: InstalledAppModel | null | undefined = await Install.create(offer);
  if (app === undefined) return 'unanswered';
  if (app === null) {
    Lib.AppInstall.handleAppInstallCanceled(offer);
    Modals.installRefused(offer);
    return 'refused';
  }
  Usage.onInstallConfirmed(offer, app);
  return 'confirmed';
}

/**
 * Where the phone does not tell how long an app was used, the time away since the way to the store counts,
 * and a day of it is reported.
 */
function countFirstUse(app: InstalledApp) {
  const isLong = Lib.AppInstall.secondsAway(app.offer_id) >= 300;
  Lib.InstallUsage.add_installing_usage(app);
  if (app.confirmed_at || !(Lib.Member.age() < 7) || !isLong || !app.offer) return;
  Lib.Event.track('install_confirmed_2_min_away_track_usage');
}
