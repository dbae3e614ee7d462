import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import type { Offer } from '../lib/records/OfferModel';
import { Store } from '../lib/Store';
import { Trigger } from '../lib/Trigger';
import { isOlderThan } from '../lib/time/isOlderThan';
import { TimeHelper } from '../lib/time/TimeHelper';
import { AppAvailability } from '../platform/appAvailability';

interface PendingInstall {
  /** Unix seconds. */
  insertedTime: number;
  ad: Offer;
  /** The member was asked why the app is not there. */
  prompted?: boolean;
  /** Seconds since then in which the member was away from our app. */
  away?: number;
}

declare module '../lib/Trigger' {
  interface Events {
    /** The member has given up an install. */
    app_install_cancelled: undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The offer whose install was started last. */
    installingApp: Offer;
    /** When the install of an offer was started. */
    [start: `installingApp/${number}`]: string;
    inProgressAppInstalls: readonly PendingInstall[];
  }
}

const checkInterval = 10_000;
const mostPending = 10;
const day = 86_400;

let isWatching = false;
/** When the member left our app, until they are back. The last run may have ended meanwhile. */
let leftAt = Store.get('App.paused_at', 0);
/** Installs that this run has started. Nobody has to be brought back to those. */
const startedNow = new Set<unknown>();

/** Watches the installs that were started until their apps are there. */
export const AppInstall = {
  init() {
    AppInstall.resumeInstall();
    if (isWatching) return;
    isWatching = true;
    countTimeAway();
    setInterval(() => {
      // The first use may still go on: it counts at the return.
      if (handles.app_state !== 'paused') AppInstall.checkForInstallCompletion();
    }, checkInterval);
  },

  /** Brings the member back to the install that the app was left for, if it has ended since. */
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
    if (pending.length >= mostPending || pending.some(isOf(offer))) return;
    const insertedTime = Math.floor(Date.now() / 1000);
    Store.set('inProgressAppInstalls', [...pending, { insertedTime, ad: offer }]);
  },

  /** Gives an install up. */
  handleAppInstallCanceled(offer: Offer) {
    AppInstall.forget(offer);
    Trigger.fire('app_install_cancelled');
  },

  /** Nothing is left to watch for. */
  forget(offer: Offer) {
    if (Store.get('installingApp', {}).id === offer.id) Store.rm('installingApp');
    keep((item) => !isOf(offer)(item));
  },

  /** How long the member was elsewhere since they went to the store for an offer. */
  secondsAway: (offerId?: number | null): number =>
    started().find(({ ad }) => ad.id === offerId)?.away ?? 0,

  /** Those of the last day that are not among my apps yet. */
  getStartedAppInstalls: (): PendingInstall[] => started().filter(isWaiting),
  isStarted: (offer?: Offer | null): boolean =>
    Boolean(offer) && AppInstall.getStartedAppInstalls().some(isOf(offer)),

  /** Confirms every install whose app is on the phone by now. */
  async checkForInstallCompletion(): Promise<void> {
    const arrived = await onThisPhone(AppInstall.getStartedAppInstalls());
    await Promise.all(arrived.map(({ ad }) => confirm(ad)));
    // The server may have heard of one from others.
    for (const { ad } of started()) {
      const app = Lib.Orbexa.Network.installedApps.find(({ offer_id }) => offer_id === ad.id);
      if (app) Lib.Orbexa.Usage.onInstallFound(ad, app);
    }
    if (started().length) keep(isWaiting);
  },

  /** Back from the store: asks about one install whose app is missing. The others have their turn later. */
  async askAboutMissingApp(): Promise<void> {
    await AppInstall.checkForInstallCompletion();
    const [missing] = AppInstall.getStartedAppInstalls().filter(({ prompted }) => !prompted);
    if (!missing) return;
    // An iPhone does not tell what is on it: there the server is asked, once for all of them.
    if (Lib.Build.isIOS()) {
      await Lib.Orbexa.Install.index_unthrottled();
      await AppInstall.checkForInstallCompletion();
    } else if (!Lib.Modals.visible()) await confirm(missing.ad);
  },
};

/** Those whose apps are there. The phone is asked once for all of them. */
async function onThisPhone(installs: readonly PendingInstall[]) {
  if (!installs.length) return [];
  const apps = await new Promise(AppAvailability.listApps);
  const names = new Set(apps.map(({ packageName, itemID }) => packageName ?? itemID));
  return installs.filter(({ ad }) => names.has(Lib.Orbexa.Network.packageName(ad) ?? undefined));
}

/** An install leaves the list once somebody has decided about it. */
async function confirm(offer: Offer) {
  const outcome = await Lib.Orbexa.Usage.confirmInstall(offer);
  if (outcome === 'missing') change(offer, { prompted: true });
  else if (outcome !== 'unanswered') AppInstall.forget(offer);
}

/** An entry of another version of the app may lack its offer. */
const started = (): readonly PendingInstall[] =>
  Store.get('inProgressAppInstalls', []).filter(({ ad }) => isRecord(ad));

const isOf = (offer?: Offer | null) => (item: Pick<PendingInstall, 'ad'>) =>
  item.ad.id === offer?.id;

const isWaiting = ({ ad, insertedTime }: PendingInstall) =>
  Date.now() / 1000 - insertedTime < day && !Lib.Orbexa.Install.forOffer(ad);

// Both read the list again: more installs may have been started in the meantime.
function keep(isKept: (item: PendingInstall) => boolean) {
  Store.set('inProgressAppInstalls', started().filter(isKept));
}

function change(offer: Offer, changes: Partial<PendingInstall>) {
  const changed = started().map((item) => (isOf(offer)(item) ? { ...item, ...changes } : item));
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
