import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import type { Offer } from '../lib/records/OfferModel';
import { Store } from '../lib/Store';
import { retryLater } from '../lib/server/retryLater';
import { Trigger } from '../lib/Trigger';
import { isOlderThan } from '../lib/time/isOlderThan';
import { TimeHelper } from '../lib/time/TimeHelper';
import { AppAvailability } from '../platform/appAvailability';

interface PendingInstall {
  /** When the install was started, in Unix seconds. */
  insertedTime: number;
  ad: Offer;
  /** The member was asked why the app is missing. */
  prompted?: boolean;
  /** The seconds since then during which our app was in the background. */
  away?: number;
}

declare module '../lib/Trigger' {
  interface Events {
    /** The member has cancelled an install. */
    app_install_cancelled: undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The offer of the install that was started last. */
    installingApp: Offer;
    /** When the install of an offer was started. */
    [start: `installingApp/${number}`]: string;
    inProgressAppInstalls: readonly PendingInstall[];
  }
}

const checkInterval = 10_000;
const maxPending = 10;
const day = 86_400;

let isWatching = false;
/** The server hasn't responded to a confirmation. The next one follows after a pause. */
let isPausing = false;
/** When our app went to the background, or 0. The app may have been closed since. */
let leftAt = Store.get('App.paused_at', 0);
/**
 * The offers whose install was started since the start of our app. Their screen is still open, so it isn't
 * reopened.
 */
const startedNow = new Set<unknown>();

/** Watches started installs until their apps are on the phone. */
export const AppInstall = {
  init() {
    AppInstall.resumeInstall();
    if (isWatching) return;
    isWatching = true;
    countTimeAway();
    // The visit may last only a few seconds.
    Trigger.once('OrbexaNetwork.getInstalledApps.complete', 'AppInstall.init', () =>
      AppInstall.checkForInstallCompletion(),
    );
    setInterval(() => {
      // The member may still be using the new app. That counts once they return.
      if (handles.app_state !== 'paused' && !isPausing) AppInstall.checkForInstallCompletion();
    }, checkInterval);
  },

  /** After a restart, reopens the offer whose install was started last. */
  resumeInstall() {
    const offer = Store.get('installingApp', {});
    if (!offer.id || handles.onboarding || startedNow.has(offer.id)) return;
    Store.rm('installingApp');
    if (isOlderThan(Store.get(`installingApp/${offer.id}`, ''), 1)) return;
    setTimeout(() => {
      if (Lib.Orbexa.Install.forOffer(offer)) return;
      Lib.Router.goto('offer', { offer, resuming: true });
    }, 500);
  },

  handleAppInstallStarted(offer: Offer) {
    startedNow.add(offer.id);
    Store.set('installingApp', offer);
    Store.set(`installingApp/${offer.id ?? 0}`, TimeHelper.isoWithOffset());
    const pending = started();
    if (pending.length >= maxPending || pending.some(isForOffer(offer))) return;
    const insertedTime = Math.floor(Date.now() / 1000);
    Store.set('inProgressAppInstalls', [...pending, { insertedTime, ad: offer }]);
  },

  /** Cancels an install. */
  handleAppInstallCanceled(offer: Offer) {
    AppInstall.forget(offer);
    Trigger.fire('app_install_cancelled');
  },

  /** Stops watching an install. */
  forget(offer: Offer) {
    if (Store.get('installingApp', {}).id === offer.id) Store.rm('installingApp');
    filterStarted((item) => !isForOffer(offer)(item));
  },

  /** The seconds that our app was in the background since the member went to the store for an offer. */
  secondsAway: (offerId?: number | null): number =>
    started().find(({ ad }) => ad.id === offerId)?.away ?? 0,

  /** The installs of the last 24 hours that aren't among the member's apps yet. */
  getStartedAppInstalls: (): PendingInstall[] => started().filter(isWaiting),
  isStarted: (offer?: Offer | null): boolean =>
    Boolean(offer) && AppInstall.getStartedAppInstalls().some(isForOffer(offer)),

  /** Confirms all installs whose apps are on the phone. */
  async checkForInstallCompletion(): Promise<void> {
    // An app on the phone counts even if the member comes back after days.
    const arrived = await onThisPhone(started().filter(isUnknown));
    await Promise.all(arrived.map(({ ad }) => confirm(ad)));
    // The server may know of an install from the advertiser.
    for (const { ad } of started()) {
      const app = Lib.Orbexa.Network.installedApps.find(({ offer_id }) => offer_id === ad.id);
      if (app) Lib.Orbexa.Usage.onInstallFound(ad, app);
    }
    const isOpen = (item: PendingInstall) => isWaiting(item) || arrived.some(isForOffer(item.ad));
    // Right after a start, the list of the member's apps is still missing.
    if (started().length && Lib.Orbexa.Network.hasLists) filterStarted(isOpen);
  },

  /**
   * Asks about one install whose app is missing, after the member returns from the store. The next one
   * follows at the next return.
   */
  async askAboutMissingApp(): Promise<void> {
    await AppInstall.checkForInstallCompletion();
    const [missing] = AppInstall.getStartedAppInstalls().filter(({ prompted }) => !prompted);
    if (!missing) return;
    // iPhones don't tell which apps are installed, so the server is asked about all of them.
    if (Lib.Build.isIOS()) {
      await Lib.Orbexa.Install.index_unthrottled();
      await AppInstall.checkForInstallCompletion();
    } else if (!Lib.Modals.visible()) await confirm(missing.ad);
  },
};

/** Returns the installs whose apps are on this phone. */
async function onThisPhone(installs: readonly PendingInstall[]) {
  if (!installs.length) return [];
  const apps = await new Promise(AppAvailability.listApps);
  const names = new Set(apps.map(({ packageName, itemID }) => packageName ?? itemID));
  return installs.filter(({ ad }) => names.has(Lib.Orbexa.Network.packageName(ad) ?? undefined));
}

/** Confirms an install, and stops watching it once it is confirmed or refused. */
async function confirm(offer: Offer) {
  const outcome = await Lib.Orbexa.Usage.confirmInstall(offer);
  if (outcome === 'missing') change(offer, { prompted: true });
  else if (outcome === 'noResponse') confirmLater();
  else AppInstall.forget(offer);
}

function confirmLater() {
  isPausing = true;
  const check = () => {
    isPausing = false;
    AppInstall.checkForInstallCompletion();
  };
  retryLater('AppInstall.confirm', check, { isForEverybody: true });
}

/** Entries of other versions of the app may lack their offer. */
const started = (): readonly PendingInstall[] =>
  Store.get('inProgressAppInstalls', []).filter(({ ad }) => isRecord(ad));

const isForOffer = (offer?: Offer | null) => (item: Pick<PendingInstall, 'ad'>) =>
  item.ad.id === offer?.id;

const isUnknown = ({ ad }: PendingInstall) => !Lib.Orbexa.Install.forOffer(ad);
const isWaiting = (item: PendingInstall) =>
  Date.now() / 1000 - item.insertedTime < day && isUnknown(item);

// Both functions read the list again, because more installs may have been started in the meantime.
function filterStarted(isKept: (item: PendingInstall) => boolean) {
  Store.set('inProgressAppInstalls', started().filter(isKept));
}

function change(offer: Offer, changes: Partial<PendingInstall>) {
  const changed = started().map((item) =>
    isForOffer(offer)(item) ? { ...item, ...changes } : item,
  );
  Store.set('inProgressAppInstalls', changed);
}

function countTimeAway() {
  if (!leftAt) return;
  const start = leftAt / 1000;
  leftAt = 0;
  const secondsSince = (time: number) => Math.max(0, Math.floor(Date.now() / 1000 - time));
  const counted = started().map((item) => ({
    ...item,
    away: (item.away ?? 0) + secondsSince(Math.max(start, item.insertedTime)),
  }));
  if (counted.length) Store.set('inProgressAppInstalls', counted);
}

Trigger.on(['Home.loaded', 'Onboarding.loaded'], 'AppInstall.init', () => AppInstall.init());
Trigger.on('App.pause', 'AppInstall.leave', () => {
  leftAt ||= Date.now();
});
Trigger.on(
  'App.resume',
  'AppInstall.askAboutMissingApp',
  () => {
    countTimeAway();
    AppInstall.askAboutMissingApp();
  },
  undefined,
  false,
  true,
);
