import { dispatch } from '../lib/actions';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import type { InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import { type Offer, OfferModel } from '../lib/records/OfferModel';
import type { OfferAction, TodaysActions } from '../lib/records/offerRecords';
import { combinedPoints, toPoints } from '../lib/records/points';
import { textOf } from '../lib/records/textOf';
import { Store } from '../lib/Store';
import { newestResponses } from '../lib/server/newestResponses';
import { isAccepted } from '../lib/server/response';
import { cancelRetry, retryLater } from '../lib/server/retryLater';
import { serverNow } from '../lib/server/serverClock';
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
    /** A request for today's actions has ended, successfully or not. */
    'Orbexa.Actions.Updated': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    'OrbexaNetwork-FirstInstall': boolean;
    /** Whether the member lets us see which other apps are installed. */
    'permissions.existingApps': boolean;
  }
}

const nothingToday: TodaysActions = { installs: [], actions: [] };
const beginActions = newestResponses();
/** The last known actions and the day they belong to. After midnight they are no longer today's. */
let known = { day: '', ...nothingToday };
const setTodaysActions = (actions: TodaysActions, day = TimeHelper.str_date()) => {
  known = { day, ...actions };
};

/** The member's apps, today's actions, and rules that depend on them. */
export const Network = {
  ...networkCalls,
  ...activityConverters,
  ...usageTarget,

  /** The number of installs a day that earn daily points. */
  DAILY_REWARDED_INSTALL_LIMIT: 5,
  remote: offerClient(),

  /** The member's active apps. `Install` loads them. */
  installedApps: [] as readonly InstalledAppModel[],
  /** Apps that were uninstalled or have expired. */
  inactiveApps: [] as readonly InstalledAppModel[],
  /** Whether both lists were loaded. */
  hasLists: false,
  /** The offers that were reported or hidden since the start of our app. */
  blacklistedOfferIds: [] as readonly unknown[],

  init: () => Network.refresh_cache(),

  /** Reloads the apps and today's actions. Both calls have a rate limit. */
  refresh_cache() {
    Network.getTodaysActions();
    Lib.Orbexa.Install.index();
  },

  /** Loads today's actions. After a failure, the known actions stay. */
  getTodaysActions: limit(
    5000,
    'first and latest',
    (): Promise<void> => Network.getTodaysActions_unthrottled(),
  ),

  async getTodaysActions_unthrottled(): Promise<void> {
    cancelRetry('Network.getTodaysActions');
    const isNewest = beginActions();
    const day = TimeHelper.str_date();
    const response = await Network.remote.get<{ result?: Partial<TodaysActions> | null }>(
      '/v1/actions/today.json',
    );
    if (!isAccepted(response)) {
      retryLater('Network.getTodaysActions', () => Network.getTodaysActions());
    } else if (isNewest()) {
      // On a day without actions, the response may be empty.
      const actionsToday = response.body?.result ?? {};
      const { installs, actions } = actionsToday;
      const all = withNewSteps(actions ?? []);
      setTodaysActions({ installs: installs ?? [], actions: all }, day);
      dispatch({ type: 'Orbexa:Actions:Set', actionsToday });
    }
    Trigger.fire('Orbexa.Actions.Updated');
  },

  /** Adds a day of use that was just paid. It stays until the server lists it. */
  addStep(offer_id?: number | null) {
    const created_at = new Date(serverNow()).toISOString();
    const step = { offer_id: offer_id ?? undefined, action_type: 'step', created_at };
    const { installs, actions } = Network.todaysActions();
    setTodaysActions({ installs, actions: [...actions, step] });
  },

  /** Whether today's actions are known. After midnight, they are not. */
  hasTodaysActions: () => known.day === TimeHelper.str_date(),
  todaysActions: (): TodaysActions => (Network.hasTodaysActions() ? known : nothingToday),
  /** Deletes today's actions until they are loaded again. Pending responses are ignored. */
  forgetToday() {
    beginActions()();
    setTodaysActions(nothingToday, '');
  },
  /** The paid days of use of an offer's app today. */
  actionsToday: (offer?: Offer | null): OfferAction[] =>
    Network.todaysActions().actions.filter(
      ({ offer_id, action_type }) => offer_id === offer?.id && action_type === 'step',
    ),

  /** Deletes the data of the account that was signed in before. */
  forget() {
    Network.installedApps = [];
    Network.inactiveApps = [];
    Network.hasLists = false;
    Network.blacklistedOfferIds = [];
    Network.forgetToday();
    Store.rm('OrbexaNetwork-FirstInstall');
    Store.rm('Install.usable');
    dispatch({ type: 'Orbexa:Forget' });
  },

  hasInstalledFirstApp: () => Store.get('OrbexaNetwork-FirstInstall', false),
  setInstalledFirstApp: () => Store.set('OrbexaNetwork-FirstInstall', true),

  /** The active apps for lists, those with the most points first. */
  getInstalledApps: (): InstalledAppModel[] => listed(Network.installedApps),
  getUninstalledApps: (): InstalledAppModel[] =>
    listed(Network.inactiveApps).filter((app) => !Network.isAfterUninstallGracePeriod(app)),

  isAfterUnconfirmedGracePeriod: (app?: InstalledApp | null) =>
    Boolean(app?.created_at) && !app?.confirmed_at && isOlderThan(app?.created_at, 10),
  isAfterUninstallGracePeriod: (app?: InstalledApp | null) =>
    Boolean(app?.uninstalled_at) && isOlderThan(app?.uninstalled_at, 7),

  /** Whether the offer's app was uninstalled or has expired. True without an offer. */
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

  /** The points that an offer can still earn. */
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

  /** The phone's ID for an installed app, or for example "web-2301" for a web offer. */
  getAppId(app?: InstalledApp | null) {
    if (!app) return null;
    return app.campaign_type === 'web' ? `web-${app.offer_id}` : textOf(app.bundle) || null;
  },
  /** The phone's ID for the app of an offer: a package name on Android, an App Store ID on iOS. */
  packageName(offer?: Offer | null) {
    if (!offer?.app) return null;
    if (offer.campaign_type === 'web') return `web-${offer.id}`;
    const { android_package_name, itunes_id } = offer.app;
    const name = Lib.Build.isAndroid() ? android_package_name : itunes_id;
    return name == null ? null : String(name);
  },

  /** Opens the app of an offer, without a session. */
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

  /** The properties of every analytics event about an offer. */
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

/**
 * Adds the steps from `addStep` that the server doesn't list yet. They have no ID. If one is still missing after an
 * hour, the server's next day has begun.
 */
function withNewSteps(listed: readonly OfferAction[]): OfferAction[] {
  const isListed = (offerId?: number) =>
    listed.some(({ offer_id, action_type }) => offer_id === offerId && action_type === 'step');
  const isNew = ({ id, created_at = '' }: OfferAction) =>
    !id && Date.parse(created_at) > serverNow() - 3_600_000;
  const { actions } = Network.todaysActions();
  return [...listed, ...actions.filter((step) => isNew(step) && !isListed(step.offer_id))];
}

const isAmong = (apps: readonly InstalledAppModel[], offer?: Offer | null) =>
  apps.some(({ offer_id }) => offer_id === offer?.id);

/** Leaves out apps of battles, and apps that their sponsor hasn't approved within ten days. */
const listed = (apps: readonly InstalledAppModel[]) =>
  apps
    .filter(({ campaign_type }) => campaign_type && !/app_battle|none/.test(campaign_type))
    .filter((app) => !Network.isAfterUnconfirmedGracePeriod(app))
    .map((app) => ({ app, points: combinedPoints(app.point_potential) }))
    .sort((a, b) => b.points - a.points)
    .map(({ app }) => app);
