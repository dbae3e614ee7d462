import { createElement } from 'react';
import { dispatch } from '../lib/actions';
import { type InstalledApp, InstalledAppModel } from '../lib/InstalledAppModel';
import { isRecord } from '../lib/isRecord';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { newestAnswers } from '../lib/newestAnswers';
import type { Offer } from '../lib/OfferModel';
import { pathSegment } from '../lib/path';
import type { Answer } from '../lib/reply';
import { Store } from '../lib/Store';
import { Throttle } from '../lib/Throttle';
import { TimeHelper } from '../lib/TimeHelper';
import { Trigger } from '../lib/Trigger';
import { AppAvailability } from '../platform/appAvailability';
import { gatewayClient } from './clients';
import { findUsage } from './findUsage';
import type { FoundUsage } from './upcoming';

declare module '../lib/Trigger' {
  interface Events {
    /** My apps were asked for, whatever came of it. */
    'OrbexaNetwork.getInstalledApps.complete': undefined;
    'Orbexa.Install.usage.updating': undefined;
    /** The phone's totals were read and compared. */
    'Orbexa.Install.usage.updated': undefined;
    /** A day of use was reported. */
    'Orbexa.usage_tracked': undefined;
    'Orbexa.Install.opened': undefined;
    'Orbexa.install_created': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** When the last day of use of an installed app was shown. */
    [shown: `UsageChange.${number}`]: string;
  }
}

interface Lists {
  active?: InstalledApp[];
  inactive?: InstalledApp[];
  error?: unknown;
}

interface Result<Content = unknown> {
  status?: string;
  result?: Content;
}

const beginLists = newestAnswers();
/** What was last reported for each app: without an answer that shows it, it is not sent again. */
const reported = new Map<number | null | undefined, string>();
/** What the app counts by itself begins anew each day. */
const mark = (total: number) =>
  Lib.AppUsage.counts() ? String(total) : `${TimeHelper.str_date()}: ${total}`;

/** The member's apps, and the days of use that they are paid for. */
export const Install = {
  remote: gatewayClient(),
  /** Seconds that the phone counted for each package name. */
  total_usage: {} as Readonly<Record<string, number>>,
  /** When the member was last sent to the store. */
  startedAt: undefined as Date | undefined,

  index: limit(1000, 'first and latest', (): Promise<void> => Install.index_unthrottled()),

  /** After a failure, what was known stays. */
  async index_unthrottled(): Promise<void> {
    const isNews = beginLists();
    const answer = await Install.remote.get<Lists>('/v2/installed_apps.json', {
      cb: Date.now(),
      advertising_id: Lib.AdTracking.adId(),
    });
    const { reply, failed } = answer;
    if (!failed && isRecord(reply) && !reply.error && isNews()) keep(reply);
    Trigger.fire('OrbexaNetwork.getInstalledApps.complete');
  },

  find_in_cache: (id?: number | null): InstalledAppModel | undefined =>
    Lib.Orbexa.Network.installedApps.find((app) => app.id === id),
  isInactive: (app?: InstalledApp | null): boolean =>
    Lib.Orbexa.Network.inactiveApps.some(({ id }) => id === app?.id),
  /** The member's install of an offer, active or not; null for an offer that can have none. */
  forOffer(offer?: Offer | null): InstalledAppModel | null {
    const { installedApps, inactiveApps } = Lib.Orbexa.Network;
    if (!Lib.Orbexa.Offer.isWellFormed(offer)) return null;
    return [...installedApps, ...inactiveApps].find((app) => app.offer_id === offer?.id) ?? null;
  },
  isWellFormed: (app?: InstalledApp | null): boolean => Lib.Orbexa.Offer.isWellFormed(app?.offer),

  /** Those whose use is paid. */
  usable: (): InstalledAppModel[] =>
    Lib.Orbexa.Network.installedApps.filter(
      ({ campaign_type, step_count, confirmed_at }) =>
        campaign_type === 'ongoing_usage' && ((step_count ?? 0) < 3 || confirmed_at),
    ),

  /** Reads the phone's totals anew and reports what is new in them. */
  get_total_usage: limit(5000, 'first and latest', async () => {
    Trigger.fire('Orbexa.Install.usage.updating');
    if (!Lib.AppUsage.supported() || !(await Lib.AppUsage.havePermission())) {
      Lib.InstallUsage.report_missed();
      return;
    }
    await readTotals(Install.usable());
    Install.check_for_total_usage_changes();
    Trigger.fire('Orbexa.Install.usage.updated');
  }),

  check_for_total_usage_changes: limit(5000, 'first and latest', () => {
    const { used, found, wrong } = findUsage(Install.usable(), {
      onPhone: ({ bundle }) => Install.total_usage[bundle ?? ''],
      canToday: ({ offer }) => Lib.Orbexa.Usage.canToday(offer),
      isReported: ({ id }, total) => reported.get(id) === mark(total),
      target: Lib.Orbexa.Network.targetSessionDuration(),
    });
    for (const app of used) Install.opened(app, true);
    for (const { app, total } of wrong) correctTotal(app, total);
    for (const { app, total } of found) takeStep(app, total);
    if (found.length) Install.display_usage(found.map(({ app, total }) => foundUsage(app, total)));
  }),

  /** Reports a day of use. `seconds` were counted by the app: the phone's own total goes before. */
  async track_usage(app: InstalledApp, seconds = 0): Promise<void> {
    if (Lib.AppUsage.counts()) await readTotals([app]);
    const total = Install.total_usage[app.bundle ?? ''] ?? seconds;
    takeStep(app, total);
  },

  /** Shows each app once a day. */
  display_usage: limit(120_000, 'first and latest', (found: readonly FoundUsage[]) => {
    if (Lib.Member.isOnboarding()) return;
    const usage = found.filter(isFirstToday);
    const show = () =>
      Lib.AppUsageFound && Lib.Modals.component(createElement(Lib.AppUsageFound, { usage }));
    if (usage.length) setTimeout(show, 1000);
  }),

  /** Seconds of use that the server does not know of; all of them when today is paid already. */
  usage_change(app: InstalledApp): number {
    const total = Install.total_usage[app.bundle ?? ''];
    if (total === undefined) return 0;
    const isPaid = !Lib.Orbexa.Usage.canToday(app.offer);
    return isPaid ? total : Math.abs(total - (app.total_usage ?? 0));
  },

  /** The offers whose apps the member still has to use today, before another install. */
  usage_required: (): Offer[] =>
    Lib.Orbexa.Network.todaysActions().installs.length
      ? Lib.Orbexa.Network.installedApps
          .filter(Install.usage_required_for)
          .flatMap(({ offer }) => offer ?? [])
      : [],
  usage_required_for: (app: InstalledApp): boolean =>
    app.campaign_type === 'ongoing_usage' &&
    Lib.Orbexa.Usage.canToday(app.offer) &&
    !Install.min_usage_met(app),
  min_usage_met: ({ bonuses, confirmed_at, step_count }: InstalledApp): boolean =>
    Boolean(bonuses?.length && confirmed_at) || (step_count ?? 0) >= 3,
  trial_complete: (app: InstalledApp): boolean =>
    Install.min_usage_met(app) && !Lib.Member.onboarding,
  /** Days of use out of three, in percent. */
  progress: (app?: InstalledApp | null): number =>
    Math.round((Math.max(0, app?.step_count ?? 0) / 3) * 100),
  hasCompletedAnyBonus: ({ bonuses }: InstalledApp): boolean =>
    (bonuses ?? []).some(({ completed }) => completed),

  /** Notes that the app was opened; `silent` leaves out the analytics event. */
  opened(app?: InstalledApp | null, silent = false) {
    if (!app) {
      Lib.Developer.warn('orbexa_network:installed_app', 'opened got null installedApp');
      return;
    }
    const attributes = app.offer ? Lib.Orbexa.Network.eventAttributes(app.offer) : {};
    if (!app.opened_at) {
      Install.update(app, { opened_at: TimeHelper.isoWithOffset() });
      if (app.campaign_type !== 'app_battle') Lib.Event.track('install_first_open', attributes);
    }
    Trigger.fire('Orbexa.Install.opened');
    if (!silent) Lib.Event.track('orbexa_open', attributes);
  },

  /** Records an install. Null when it was refused, nothing when no answer came. */
  async create(offer: Offer, developer = false): Promise<InstalledAppModel | null | undefined> {
    const answer = await Lib.Orbexa.Network.remote.post<Result<InstalledApp>>(
      '/v1/installed_apps.json',
      { offer_id: offer.id, developer },
    );
    if (!isAnswered(answer)) return undefined;
    const { reply } = answer;
    if (reply?.status !== 'ok' || !reply.result) return null;
    const app = new InstalledAppModel(reply.result);
    // Lists that were asked for before do not have it yet.
    beginLists()();
    keepApps([...Lib.Orbexa.Network.installedApps.filter(({ id }) => id !== app.id), app]);
    Trigger.fire('Orbexa.install_created');
    return app;
  },

  /** Answers whether the server has heard of it. */
  async update(app: InstalledApp, changes: InstalledApp): Promise<boolean> {
    if (!Install.isWellFormed(app)) {
      const warning = 'updateInstalledApp got invalid installedApp';
      Lib.Developer.warn('orbexa_network:installed_app', warning);
      return false;
    }
    change(app, changes);
    const path = `/v1/installed_apps/${pathSegment(app.id)}.json`;
    const answer = await Lib.Orbexa.Network.remote.put(path, { installed_app: changes });
    if (!isAnswered(answer)) return false;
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

  /** Notes that an install has begun and opens the store. Answers whether the store has opened. */
  async onInstalledStarted(offer: Offer, storeUrl?: string): Promise<boolean> {
    Install.startedAt = new Date();
    Lib.AppInstall.handleAppInstallStarted(offer);
    const url = storeUrl || Lib.Orbexa.Offer.click_url(offer);
    const hasOpened = await Lib.LinkingHelper.open(url);
    Lib.Orbexa.Network.remote.get(`/v1/offers/${pathSegment(offer.id)}/installing`);
    return hasOpened;
  },
};

function keep({ active, inactive }: Lists) {
  const models = (apps?: InstalledApp[]) => (apps ?? []).map((app) => new InstalledAppModel(app));
  keepApps(models(active));
  Lib.Orbexa.Network.inactiveApps = models(inactive);
  if (Lib.Orbexa.Network.installCount()) Lib.Orbexa.Network.setInstalledFirstApp();
}

function keepApps(installedApps: InstalledAppModel[]) {
  Lib.Orbexa.Network.installedApps = installedApps;
  dispatch({ type: 'Orbexa:InstalledApps:Set', installedApps });
}

/** Until the server's own view comes. The caller's record may be older than the one that is held. */
function change({ id }: InstalledApp, changes: InstalledApp) {
  const { Network } = Lib.Orbexa;
  const held = Install.find_in_cache(id);
  if (!held) return;
  const others = Network.installedApps.filter((app) => app !== held);
  Network.installedApps = [...others, new InstalledAppModel({ ...held, ...changes })];
}

/** The totals of 90 days. Other apps keep theirs. */
async function readTotals(apps: readonly InstalledApp[]) {
  const offers = apps.flatMap(({ offer }) => offer ?? []);
  const usage = await Lib.AppUsage.getUsageStats(offers, 90, 30_000);
  const seconds = Object.entries(usage ?? {}).map(([name, time]) => [
    name,
    Math.floor(time / 1000),
  ]);
  Install.total_usage = { ...Install.total_usage, ...Object.fromEntries(seconds) };
}

async function correctTotal(app: InstalledApp, total: number) {
  reported.set(app.id, mark(total));
  if ((app.total_usage ?? 0) > total) {
    Lib.Event.track('app_usage_out_of_sync', Lib.Orbexa.Network.eventAttributes(app.offer));
  }
  if (!(await Install.update(app, { total_usage: total }))) reported.delete(app.id);
}

const foundUsage = (installedApp: InstalledApp, total_usage: number): FoundUsage => ({
  installedApp,
  date: TimeHelper.isoWithOffset(),
  total_usage,
});

function isFirstToday({ installedApp, date }: FoundUsage) {
  const key = `UsageChange.${installedApp.id ?? 0}` as const;
  const last = Store.get(key, '');
  if (last && TimeHelper.str_date(new Date(last)) >= TimeHelper.str_date()) return false;
  Store.set(key, date);
  return true;
}

/** Several apps at once: the last one goes first, the others are found again. */
const takeLast = limit(5000, 'latest', postStep);
const takeFirstAndLast = limit(5000, 'first and latest', postStep);
const takeStep = (app: InstalledApp, total: number) =>
  Lib.Build.isDebug() ? takeFirstAndLast(app, total) : takeLast(app, total);

async function postStep(app: InstalledApp, total_usage: number) {
  const { id, offer, offer_id, daily_points: points } = app;
  const { Network } = Lib.Orbexa;
  // It may have been found twice before it was sent.
  if (reported.get(id) === mark(total_usage)) return;
  reported.set(id, mark(total_usage));
  const action_params = {
    action_type: 'step',
    offer_id,
    installed_app_id: id,
    points,
    total_usage,
  };
  const answer = await Network.remote.post<Result>('/v2/actions.json', { action_params });
  if (!isAnswered(answer)) {
    reported.delete(id);
    return;
  }
  Throttle.daily(`${offer_id}-step`, () =>
    Lib.Event.track('orbexa_step', Network.eventAttributes(offer)),
  );
  if (answer.reply?.status === 'ok') {
    change(app, { step_count: (Install.find_in_cache(id)?.step_count ?? 0) + 1 });
    Trigger.fire('Orbexa.usage_tracked');
    Lib.InstallUsage.complete_app_session(id);
  } else onRefused(answer.reply?.result);
  Network.refresh_cache();
}

function onRefused(reason: unknown) {
  Lib.Event.track('orbexa_step_failed');
  const detail = reason && Lib.Member.isDeveloper() ? `\n${JSON.stringify(reason)}` : '';
  Lib.Modals.alert(`There was a problem tracking this action.${detail}`, 'Oh snap!');
}

/** A server that is down has neither agreed nor refused. */
const isAnswered = ({ status }: Answer) => status !== undefined && status < 500;
