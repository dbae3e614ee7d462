import { dispatch } from '../lib/actions';
import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { type InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { Offer } from '../lib/records/OfferModel';
import { rememberAccount } from '../lib/rememberAccount';
import { attempt } from '../lib/report';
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
    /** My apps were asked for, whatever came of it. */
    'OrbexaNetwork.getInstalledApps.complete': undefined;
    'Orbexa.Install.opened': undefined;
    'Orbexa.install_created': undefined;
    /** An offer sends the member out of our app: to the store, or into the app that they have from it. */
    'Offer.launched': undefined;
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
/** What this run has changed in single apps. Lists that were asked for before do not know it yet. */
const ownChanges: InstalledApp[] = [];

/** The member's apps. */
export const Install = {
  ...phoneTotals,

  remote: gatewayClient(),

  index: limit(1000, 'first and latest', (): Promise<boolean> => Install.index_unthrottled()),

  /** Answers whether the server has told them. After a failure, what was known stays. */
  async index_unthrottled(): Promise<boolean> {
    cancelRetry('Install.index');
    const isNews = beginLists();
    const known = ownChanges.length;
    const response = await Install.remote.get<Lists>('/v2/installed_apps.json', {
      cb: Date.now(),
      advertising_id: Lib.AdTracking.adId(),
    });
    const lists = recordWith(response, 'active') ?? recordWith(response, 'inactive');
    if (!lists) retryLater('Install.index', () => Install.index());
    else if (isNews()) attempt(() => keep(lists, ownChanges.slice(known)));
    Trigger.fire('OrbexaNetwork.getInstalledApps.complete');
    return lists !== undefined;
  },

  find_in_cache: (id?: number | null): InstalledAppModel | undefined =>
    Lib.Orbexa.Network.installedApps.find((app) => app.id === id),
  isInactive: (app?: InstalledApp | null): boolean =>
    Lib.Orbexa.Network.inactiveApps.some(({ id }) => id === app?.id),
  /** The member's install of an offer, active or not; null for an offer that can have none. */
  forOffer(offer?: Offer | null): InstalledAppModel | null {
    const { installedApps, inactiveApps } = Lib.Orbexa.Network;
    if (!Lib.Orbexa.Offer.isWellFormed(offer)) return null;
    const played = TestMode.testing && Lib.Persona.findInstall(offer?.id, 'offer_id');
    if (played) return new InstalledAppModel(played);
    const isOf = (app: InstalledAppModel) => app.offer_id === offer?.id;
    return installedApps.find(isOf) ?? inactiveApps.find(isOf) ?? null;
  },
  isWellFormed: (app?: InstalledApp | null): boolean => Lib.Orbexa.Offer.isWellFormed(app?.offer),

  /** Those whose use is paid. */
  usable: (): InstalledAppModel[] =>
    Lib.Orbexa.Network.installedApps.filter(
      ({ campaign_type, step_count, confirmed_at }) =>
        paidByUse.includes(campaign_type ?? '') && ((step_count ?? 0) < 3 || confirmed_at),
    ),

  /** The offers whose apps the member still has to use today, before another install. */
  usage_required: (): Offer[] =>
    Lib.Orbexa.Network.todaysActions().installs.length
      ? Lib.Orbexa.Network.installedApps
          .filter(Install.usage_required_for)
          .flatMap(({ offer }) => offer ?? [])
      : [],
  usage_required_for: (app: InstalledApp): boolean =>
    app.campaign_type === 'ongoing_usage' &&
    Boolean(app.offer?.rewarded) &&
    Lib.Orbexa.Usage.canToday(app.offer) &&
    !Install.min_usage_met(app),
  min_usage_met: ({ bonuses, confirmed_at, step_count }: InstalledApp): boolean =>
    Boolean(bonuses?.length && confirmed_at) || (step_count ?? 0) >= 3,
  /** Days of use out of three, in percent. */
  progress: (app?: InstalledApp | null): number =>
    Math.round((Math.max(0, app?.step_count ?? 0) / 3) * 100),
  /** Notes that the app was opened; `silent` leaves out the analytics event. */
  opened(app?: InstalledApp | null, silent = false) {
    if (!app) {
      Lib.Developer.warn('orbexa_network:installed_app', 'opened got null installedApp');
      return;
    }
    const attributes = app.offer ? Lib.Orbexa.Network.eventAttributes(app.offer) : {};
    // The caller's record may be older than the one that is held.
    if (!(Install.find_in_cache(app.id) ?? app).opened_at && !openings.has(app.id)) {
      reportOpening(app);
      if (app.campaign_type !== 'app_battle') Lib.Event.track('install_first_open', attributes);
    }
    Trigger.fire('Orbexa.Install.opened');
    if (!silent) Lib.Event.track('orbexa_open', attributes);
  },

  /** Records an install. Null when it was refused, nothing when no answer came. */
  async create(offer: Offer, developer = false): Promise<InstalledAppModel | null | undefined> {
    const isSameAccount = rememberAccount();
    const response = await Lib.Orbexa.Network.remote.post<Creation>('/v1/installed_apps.json', {
      offer_id: offer.id,
      developer,
    });
    // Another member's app is none of those who are here by then.
    if (!hasClearOutcome(response) || !isSameAccount()) return undefined;
    const { body } = response;
    if (body?.status !== 'ok' || !body.result) return null;
    const app = new InstalledAppModel(body.result);
    // Lists that were asked for before do not have it yet.
    beginLists()();
    keepApps([...Lib.Orbexa.Network.installedApps.filter(({ id }) => id !== app.id), app]);
    Trigger.fire('Orbexa.install_created');
    return app;
  },

  /** Until the server's own view comes. */
  updateCache({ id }: InstalledApp, changes: InstalledApp) {
    const { Network } = Lib.Orbexa;
    const held = Install.find_in_cache(id);
    if (!held) return;
    ownChanges.push({ ...changes, id });
    const others = Network.installedApps.filter((app) => app !== held);
    Network.installedApps = [...others, new InstalledAppModel({ ...held, ...changes })];
  },

  /** Answers whether the server has heard of it. */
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

  /** Whether the offer's app is on this phone. */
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

  /** Opens the store and waits for the app from then on. Answers whether there was a store to open. */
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

/** The first openings that the server has heard of, whatever it made of them. */
const openings = new Set<InstalledApp['id']>();

async function reportOpening(app: InstalledApp) {
  openings.add(app.id);
  const isHeard = await Install.update(app, { opened_at: TimeHelper.isoWithOffset() });
  if (!isHeard) openings.delete(app.id);
}

function keep({ active, inactive }: Lists, changes: readonly InstalledApp[]) {
  const changed = (app: InstalledApp): InstalledApp =>
    Object.assign({}, app, ...changes.filter(({ id }) => id === app.id));
  const models = (apps?: InstalledApp[]) =>
    (apps ?? []).map((app) => new InstalledAppModel(changed(app)));
  keepApps(models(active));
  Lib.Orbexa.Network.inactiveApps = models(inactive);
  Lib.Orbexa.Network.hasLists = true;
  if (Lib.Orbexa.Network.installCount()) Lib.Orbexa.Network.setInstalledFirstApp();
}

function keepApps(installedApps: InstalledAppModel[]) {
  Lib.Orbexa.Network.installedApps = installedApps;
  dispatch({ type: 'Orbexa:InstalledApps:Set', installedApps });
}
