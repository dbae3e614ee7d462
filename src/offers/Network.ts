import { dispatch } from '../lib/actions';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import type { InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import { isRecord } from '../lib/records/isRecord';
import { type Offer, OfferModel } from '../lib/records/OfferModel';
import type { OfferAction, TodaysActions } from '../lib/records/offerRecords';
import { combinedPoints, toPoints } from '../lib/records/points';
import { Store } from '../lib/Store';
import { newestResponses } from '../lib/server/newestResponses';
import { cancelRetry, retryLater } from '../lib/server/retryLater';
import { Trigger } from '../lib/Trigger';
import { isOlderThan } from '../lib/time/isOlderThan';
import { TimeHelper } from '../lib/time/TimeHelper';
import { AppAvailability } from '../platform/appAvailability';
import { activityConverters } from './activityConverters';
import { offerClient } from './clients';
import { networkCalls } from './networkCalls';
import { usageTarget } from './usageTarget';

declare module '../lib/Trigger' {
  interface Events {
    /** Today's actions were asked for, whatever came of it. */
    'Orbexa.Actions.Updated': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    'OrbexaNetwork-FirstInstall': boolean;
    /** The member allows us to know their other apps. */
    'permissions.existingApps': boolean;
  }
}

const nothingToday: TodaysActions = { installs: [], actions: [] };
const beginActions = newestResponses();
/** What was done on a day, which is today's only until midnight. */
let known = { day: '', ...nothingToday };
const keepToday = (actions: TodaysActions, day = TimeHelper.str_date()) => {
  known = { day, ...actions };
};

/** My apps, what was done today, and what follows from both. */
export const Network = {
  ...networkCalls,
  ...activityConverters,
  ...usageTarget,

  /** Installs a day that earn daily points. */
  DAILY_REWARDED_INSTALL_LIMIT: 5,
  remote: offerClient(),

  /** The apps that can earn. `Install` loads them. */
  installedApps: [] as readonly InstalledAppModel[],
  /** Those that were uninstalled or have expired. */
  inactiveApps: [] as readonly InstalledAppModel[],
  /** Whether both have come from the server. */
  hasLists: false,
  /** What the member has reported or hidden in this run. */
  blacklistedOfferIds: [] as readonly unknown[],

  init: () => Network.refresh_cache(),

  /** Both calls limit themselves. */
  refresh_cache() {
    Network.getTodaysActions();
    Lib.Orbexa.Install.index();
  },

  /** After a failure, what was known stays. */
  getTodaysActions: limit(5000, 'first and latest', async () => {
    cancelRetry('Network.getTodaysActions');
    const isNews = beginActions();
    const day = TimeHelper.str_date();
    const { body, failed } = await Network.remote.get<{
      result?: Partial<TodaysActions> | null;
      error?: unknown;
    }>('/v1/actions/today.json');
    if (failed || !isRecord(body) || body.error) {
      retryLater('Network.getTodaysActions', () => Network.getTodaysActions());
    } else if (isNews()) {
      const actionsToday = body.result ?? {};
      const { installs, actions } = actionsToday;
      keepToday({ installs: installs ?? [], actions: actions ?? [] }, day);
      dispatch({ type: 'Orbexa:Actions:Set', actionsToday });
    }
    Trigger.fire('Orbexa.Actions.Updated');
  }),

  /** A day of use was paid. Answers that were asked for before do not know it yet. */
  addStep(offer_id?: number | null) {
    beginActions()();
    const step = { offer_id: offer_id ?? undefined, action_type: 'step' };
    const { installs, actions } = Network.todaysActions();
    keepToday({ installs, actions: [...actions, step] });
  },

  todaysActions: (): TodaysActions => (known.day === TimeHelper.str_date() ? known : nothingToday),
  /** Until they are asked for again. */
  forgetToday: () => keepToday(nothingToday),
  /** Today's paid use of an offer's app. */
  actionsToday: (offer?: Offer | null): OfferAction[] =>
    Network.todaysActions().actions.filter(
      ({ offer_id, action_type }) => offer_id === offer?.id && action_type === 'step',
    ),

  /** Forgets the apps of the former account. */
  forget() {
    Network.installedApps = [];
    Network.inactiveApps = [];
    Network.hasLists = false;
    Network.blacklistedOfferIds = [];
    Network.forgetToday();
    Store.rm('OrbexaNetwork-FirstInstall');
    dispatch({ type: 'Orbexa:Forget' });
  },

  hasInstalledFirstApp: () => Store.get('OrbexaNetwork-FirstInstall', false),
  setInstalledFirstApp: () => Store.set('OrbexaNetwork-FirstInstall', true),

  /** My apps as lists show them, those with the most points first. */
  getInstalledApps: (): InstalledAppModel[] => listed(Network.installedApps),
  getUninstalledApps: (): InstalledAppModel[] =>
    listed(Network.inactiveApps).filter((app) => !Network.isAfterUninstallGracePeriod(app)),

  isAfterUnconfirmedGracePeriod: (app?: InstalledApp | null) =>
    Boolean(app?.created_at) && !app?.confirmed_at && isOlderThan(app?.created_at, 10),
  isAfterUninstallGracePeriod: (app?: InstalledApp | null) =>
    Boolean(app?.uninstalled_at) && isOlderThan(app?.uninstalled_at, 7),

  /** Whether the offer's app was uninstalled or has expired; true without an offer. */
  isInactive: (offer?: Offer | null) => !offer || isAmong(Network.inactiveApps, offer),
  hasInstalled: (offer?: Offer | null) =>
    Boolean(offer) && isAmong([...Network.installedApps, ...Network.inactiveApps], offer),
  installCount: () => Network.installedApps.length + Network.inactiveApps.length,

  hasReachedRewardedInstallLimit() {
    const rewarded = Network.todaysActions().installs.filter(
      ({ campaign_type }) => campaign_type === 'ongoing_usage',
    );
    return !Lib.Build.isDebug() && rewarded.length >= Network.DAILY_REWARDED_INSTALL_LIMIT;
  },

  canShowPoints: (offer?: Offer | null): boolean =>
    Boolean(offer?.rewarded) &&
    combinedPoints(offer?.point_potential) !== 0 &&
    Lib.Orbexa.Usage.canToday(offer),

  /** What an offer can still earn. */
  getPointsAvailable(offer?: Offer | null): number {
    const app = Lib.Orbexa.Install.forOffer(offer);
    const available = toPoints(app?.available_points);
    if (available) return available;
    if (app?.completed_at) return 0;
    return Math.round(Lib.Orbexa.Offer.points(offer).reduce((sum, points) => sum + points, 0));
  },
  getCollectionPointsAvailable: (offers: readonly (Offer | null)[]): number =>
    offers.reduce((sum, offer) => sum + Network.getPointsAvailable(offer), 0),
  myAppsPointsAvailable: (): number =>
    Network.getCollectionPointsAvailable(Network.installedApps.map(({ offer }) => offer)),

  /** What the phone knows an installed app by; "web-2301" for a web offer. */
  getAppId(app?: InstalledApp | null) {
    if (!app) return null;
    return app.campaign_type === 'web' ? `web-${app.offer_id}` : (app.bundle ?? null);
  },
  /** The same for an offer: a package name on Android, a store id on iOS. */
  packageName(offer?: Offer | null) {
    if (!offer?.app) return null;
    if (offer.campaign_type === 'web') return `web-${offer.id}`;
    const { android_package_name, itunes_id } = offer.app;
    const name = Lib.Build.isAndroid() ? android_package_name : itunes_id;
    return name == null ? null : String(name);
  },

  /** Opens the app of an offer without counting its use. */
  openOfferApp(offer?: Offer | null) {
    const name = Network.packageName(offer);
    const app = Lib.Orbexa.Install.forOffer(offer);
    const onMissing = () => app && Lib.Orbexa.Usage.onAppMissing(app);
    if (name) AppAvailability.launchApp(name, () => {}, onMissing);
  },

  requestExistingAppPermission(
    title = 'Permission Needed',
    message = 'Allow us to monitor which apps you have installed? That way we can stop showing you offers for those apps. Offers do not reward points if they are already installed.',
  ) {
    if (!Lib.Build.isAndroid()) return;
    const allow = () => Store.set('permissions.existingApps', true);
    Lib.Modals.confirm(message, title, allow, 'Yes', undefined, 'No');
  },

  /** What goes along with every analytics event about an offer. */
  eventAttributes(offer?: (Offer & { ad_network?: string }) | null) {
    return {
      title: offer?.display_title,
      id: offer?.id,
      ad_network: offer?.ad_network,
      uid: offer?.uid,
      rewarded: offer?.rewarded,
      payout: offer && new OfferModel(offer).payout,
      points: offer && combinedPoints(offer.point_potential),
      campaign_type: offer?.campaign_type,
    };
  },
};

const isAmong = (apps: readonly InstalledAppModel[], offer?: Offer | null) =>
  apps.some(({ offer_id }) => offer_id === offer?.id);

/** Apps of battles have lists of their own; one that its sponsor never approved goes in the end. */
const listed = (apps: readonly InstalledAppModel[]) =>
  apps
    .filter(({ campaign_type }) => campaign_type && !/app_battle|none/.test(campaign_type))
    .filter((app) => !Network.isAfterUnconfirmedGracePeriod(app))
    .map((app) => ({ app, points: combinedPoints(app.point_potential) }))
    .sort((a, b) => b.points - a.points)
    .map(({ app }) => app);
