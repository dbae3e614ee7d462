import { dispatch } from '../lib/actions';
import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { type InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { Offer } from '../lib/records/OfferModel';
import { rememberAccount } from '../lib/rememberAccount';
import { attempt } from '../lib/report';
import { Store } from '../lib/Store';
import { newestResponses } from '../lib/server/newestResponses';
import { pathSegment } from '../lib/server/pathSegment';
import { hasClearOutcome, isAcknowledged, recordWith } from '../lib/server/response';
import { cancelRetry, retryLater } from '../lib/server/retryLater';
import { Trigger } from '../lib/Trigger';
import { TimeHelper } from '../lib/time/TimeHelper';
import { AppAvailability } from '../platform/appAvailability';
import { gatewayClient } from './clients';
import { phoneTotals } from './phoneTotals';

declare module '../lib/Trigger' {
  interface Events {
    /** A request for the member's apps has ended, successfully or not. */
    'OrbexaNetwork.getInstalledApps.complete': undefined;
    'Orbexa.Install.opened': undefined;
    'Orbexa.install_created': undefined;
    /** The member leaves our app for the store, or for an installed app. */
    'Offer.launched': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The usable apps of the last list from the server, without the completed ones. */
    'Install.usable': readonly InstalledApp[];
  }
}

interface Lists {
  active?: InstalledApp[];
  inactive?: InstalledApp[];
}

interface Creation {
  status?: string;
  result?: InstalledApp;
}

/** The campaigns that pay for at least one day of use. */
const paidByUse = ['ongoing_usage', 'use_3_days', 'cpi', 'cpa'];
const beginLists = newestResponses();
/** Changes to single apps since the start. Lists that were requested before a change don't contain it. */
const ownChanges: InstalledApp[] = [];

/** The apps that the member has installed from offers. */
export const Install = {
  ...phoneTotals,

  remote: gatewayClient(),

  index: limit(1000, 'first and latest', (): Promise<boolean> => Install.index_unthrottled()),

  /** Loads the member's apps. Returns whether that succeeded; after a failure, the known apps stay. */
  async index_unthrottled(): Promise<boolean> {
    cancelRetry('Install.index');
    const isNewest = beginLists();
    const known = ownChanges.length;
    const response = await Install.remote.get<Lists>('/v2/installed_apps.json', {
      cb: Date.now(),
      advertising_id: Lib.AdTracking.adId(),
    });
    const lists = recordWith(response, 'active') ?? recordWith(response, 'inactive');
    if (!lists) retryLater('Install.index', () => Install.index());
    else if (isNewest()) attempt(() => applyLists(lists, ownChanges.slice(known)));
    Trigger.fire('OrbexaNetwork.getInstalledApps.complete');
    return lists !== undefined;
  },

  find_in_cache: (id?: number | null): InstalledAppModel | undefined =>
    Lib.Orbexa.Network.installedApps.find((app) => app.id === id),
  isInactive: (app?: InstalledApp | null): boolean =>
    Lib.Orbexa.Network.inactiveApps.some(({ id }) => id === app?.id),
  /** The member's install of an offer, active or inactive; null when there is none. */
  forOffer(offer?: Offer | null): InstalledAppModel | null {
    const { installedApps, inactiveApps } = Lib.Orbexa.Network;
    if (!Lib.Orbexa.Offer.isWellFormed(offer)) return null;
    const played = TestMode.testing && Lib.Persona.findInstall(offer?.id, 'offer_id');
    if (played) return new InstalledAppModel(played);
    const isOf = (app: InstalledAppModel) => app.offer_id === offer?.id;
    return installedApps.find(isOf) ?? inactiveApps.find(isOf) ?? null;
  },
  isWellFormed: (app?: InstalledApp | null): boolean => Lib.Orbexa.Offer.isWellFormed(app?.offer),

  /**
   * The apps that pay for use. Until the server has sent them, these are the apps of the last run, so that a day of
   * use also counts if the member leaves early, or is offline.
   */
  usable: (): readonly InstalledApp[] =>
    Lib.Orbexa.Network.hasLists
      ? Lib.Orbexa.Network.installedApps.filter(
          ({ campaign_type, step_count, confirmed_at }) =>
            paidByUse.includes(campaign_type ?? '') && ((step_count ?? 0) < 3 || confirmed_at),
        )
      : Store.get('Install.usable', []),

  /** The offers whose apps the member has to use today before the next install. */
  usage_required: (): Offer[] =>
    Lib.Orbexa.Network.todaysActions().installs.length
      ? Lib.Orbexa.Network.installedApps
          .filter(Install.usage_required_for)
          .flatMap(({ offer }) => offer ?? [])
      : [],
  usage_required_for: (app: InstalledApp): boolean =>
    app.campaign_type === 'ongoing_usage' &&
    Lib.Orbexa.Usage.paysDays(app) &&
    Lib.Orbexa.Usage.canToday(app.offer) &&
    !Install.min_usage_met(app),
  min_usage_met: ({ bonuses, confirmed_at, step_count }: InstalledApp): boolean =>
    Boolean(bonuses?.length && confirmed_at) || (step_count ?? 0) >= 3,
  /** How many of the first three days of use are done, in percent. */
  progress: (app?: InstalledApp | null): number =>
    Math.round((Math.max(0, app?.step_count ?? 0) / 3) * 100),
  /** Records that an app was opened. `silent` skips the analytics event. */
  opened(app?: InstalledApp | null, silent = false) {
    if (!app) {
      Lib.Developer.warn('orbexa_network:installed_app', 'opened got null installedApp');
      return;
    }
    const attributes = app.offer ? Lib.Orbexa.Network.eventAttributes(app.offer) : {};
    // The caller's record may be outdated.
    if (!(Install.find_in_cache(app.id) ?? app).opened_at && !openings.has(app.id)) {
      reportOpening(app);
      if (app.campaign_type !== 'app_battle') Lib.Event.track('install_first_open', attributes);
    }
    Trigger.fire('Orbexa.Install.opened');
    if (!silent) Lib.Event.track('orbexa_open', attributes);
  },

  /**
   * Records an install on the server. Returns null when it was refused, and undefined when the response
   * was lost.
   */
  async create(offer: Offer, developer = false): Promise<InstalledAppModel | null | undefined> {
    const isSameAccount = rememberAccount();
    const response = await Lib.Orbexa.Network.remote.post<Creation>('/v1/installed_apps.json', {
      offer_id: offer.id,
      developer,
    });
    // After an account switch, the app belongs to somebody else.
    if (!hasClearOutcome(response) || !isSameAccount()) return undefined;
    const { body } = response;
    if (body?.status !== 'ok' || !body.result) return null;
    const app = new InstalledAppModel(body.result);
    // Lists that were requested before don't contain the new app.
    beginLists()();
    setInstalledApps([...Lib.Orbexa.Network.installedApps.filter(({ id }) => id !== app.id), app]);
    Trigger.fire('Orbexa.install_created');
    // Right after the return to our app, the event with the new points may be missed.
    Lib.Member.load();
    return app;
  },

  /** Changes the record of an app until the next list comes from the server. */
  updateCache({ id }: InstalledApp, changes: InstalledApp) {
    const { Network } = Lib.Orbexa;
    const cached = Install.find_in_cache(id);
    if (!cached) return;
    ownChanges.push({ ...changes, id });
    const others = Network.installedApps.filter((app) => app !== cached);
    Network.installedApps = [...others, new InstalledAppModel({ ...cached, ...changes })];
  },

  /** Changes an app here and on the server. Returns whether the server got the change. */
  async update(app: InstalledApp, changes: InstalledApp): Promise<boolean> {
    if (!Install.isWellFormed(app)) {
      const warning = 'updateInstalledApp got invalid installedApp';
      Lib.Developer.warn('orbexa_network:installed_app', warning);
      return false;
    }
    Install.updateCache(app, changes);
    const path = `/v1/installed_apps/${pathSegment(app.id)}.json`;
    const response = await Lib.Orbexa.Network.remote.put(path, { installed_app: changes });
    if (!isAcknowledged(response)) return false;
    Lib.Orbexa.Network.refresh_cache();
    return true;
  },

  async rate(id: number, rating: object): Promise<boolean> {
    const path = `/v1/installed_apps/${pathSegment(id)}/rate`;
    return !(await Lib.Orbexa.Network.remote.put(path, rating)).failed;
  },

  /** Returns whether the offer's app is installed on this phone. */
  check: (offer?: Offer | null): Promise<boolean> =>
    new Promise((resolve) => {
      const name = Lib.Orbexa.Network.packageName(offer);
      if (!name || !Lib.Orbexa.Offer.isWellFormed(offer)) resolve(false);
      else
        AppAvailability.checkInstalled(
          name,
          () => resolve(true),
          () => resolve(false),
        );
    }),

  /** Opens the store and starts to watch for the app. Returns whether the store opened. */
  async onInstalledStarted(offer: Offer, storeUrl?: string): Promise<boolean> {
    Trigger.fire('Offer.launched');
    Lib.AppInstall.handleAppInstallStarted(offer);
    const url = storeUrl || Lib.Orbexa.Offer.click_url(offer);
    const hasOpened = await Lib.LinkingHelper.open(url);
    if (hasOpened) Lib.Orbexa.Network.remote.get(`/v1/offers/${pathSegment(offer.id)}/installing`);
    else Lib.AppInstall.handleAppInstallCanceled(offer);
    return hasOpened;
  },
};

/** The apps whose first opening was reported, even if the server refused the report. */
const openings = new Set<InstalledApp['id']>();

async function reportOpening(app: InstalledApp) {
  openings.add(app.id);
  const isReported = await Install.update(app, { opened_at: TimeHelper.isoWithOffset() });
  if (!isReported) openings.delete(app.id);
}

function applyLists({ active, inactive }: Lists, changes: readonly InstalledApp[]) {
  const changed = (app: InstalledApp): InstalledApp =>
    Object.assign({}, app, ...changes.filter(({ id }) => id === app.id));
  const models = (apps?: InstalledApp[]) =>
    (apps ?? []).map((app) => new InstalledAppModel(changed(app)));
  setInstalledApps(models(active));
  Lib.Orbexa.Network.inactiveApps = models(inactive);
  Lib.Orbexa.Network.hasLists = true;
  Store.set(
    'Install.usable',
    Install.usable().filter(({ completed_at }) => !completed_at),
  );
  if (Lib.Orbexa.Network.installCount()) Lib.Orbexa.Network.setInstalledFirstApp();
}

function setInstalledApps(installedApps: InstalledAppModel[]) {
  Lib.Orbexa.Network.installedApps = installedApps;
  dispatch({ type: 'Orbexa:InstalledApps:Set', installedApps });
}
