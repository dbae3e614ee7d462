import { createElement } from 'react';
import { askLater } from '../lib/askLater';
import type { InstalledApp } from '../lib/InstalledAppModel';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { onOtherAccount } from '../lib/onOtherAccount';
import { isDecided } from '../lib/reply';
import { Store } from '../lib/Store';
import { TestMode } from '../lib/TestMode';
import { Throttle } from '../lib/Throttle';
import { TimeHelper } from '../lib/TimeHelper';
import { Trigger } from '../lib/Trigger';
import { whenModalsAreFree } from '../ui/whenModalsAreFree';
import type { FoundUsage } from './activities/AppUsageFound';
import { findUsage } from './findUsage';

declare module '../lib/Trigger' {
  interface Events {
    'Orbexa.Install.usage.updating': undefined;
    /** The phone's totals were read and compared. */
    'Orbexa.Install.usage.updated': undefined;
    /** A day of use was reported. */
    'Orbexa.usage_tracked': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** When the last day of use of an installed app was shown. */
    [shown: `UsageChange.${number}`]: string;
  }
}

/** Seconds that the phone counted for each package name. */
const total_usage: Record<string, number> = {};
const totalOf = ({ bundle }: InstalledApp) => total_usage[bundle ?? ''];

/** What was last reported for each app: without an answer that shows it, it is not sent again. */
const reported = new Map<number | null | undefined, string>();
/** What the app counts by itself begins anew each day. */
const mark = (total: number) =>
  Lib.AppUsage.counts() ? String(total) : `${TimeHelper.str_date()}: ${total}`;

/** Use of an app, as it is reported. */
interface Step {
  app: InstalledApp;
  total: number;
  account?: number | string;
  /** It was refused before. */
  isRetry?: boolean;
  onAnswered?: (outcome: StepOutcome) => void;
}

/** "noted": the total was taken, and no more is paid today. */
type StepOutcome = 'paid' | 'noted' | 'refused';

/** Days of use that were paid and are still to be shown. */
let unseen: FoundUsage[] = [];

/** How long the member's apps were used, and the days of use that they are paid for. */
export const usageReports = {
  /** For developers: the servers have forgotten it too. */
  forgetReports: () => reported.clear(),

  total_usage: total_usage as Readonly<typeof total_usage>,

  /** Reads the phone's totals anew and reports what is new in them. */
  get_total_usage: limit(5000, 'first and latest', async () => {
    Trigger.fire('Orbexa.Install.usage.updating');
    if (!Lib.AppUsage.supported() || !(await Lib.AppUsage.havePermission())) {
      Lib.InstallUsage.report_missed();
      return;
    }
    await readTotals(Lib.Orbexa.Install.usable());
    usageReports.check_for_total_usage_changes();
    Trigger.fire('Orbexa.Install.usage.updated');
  }),

  check_for_total_usage_changes: limit(5000, 'first and latest', () => {
    const { used, found, wrong } = findUsage(Lib.Orbexa.Install.usable(), {
      onPhone: totalOf,
      canToday: ({ offer }) => Lib.Orbexa.Usage.canToday(offer),
      isReported: ({ id }, total) => reported.get(id) === mark(total),
      target: Lib.Orbexa.Network.targetSessionDuration(),
    });
    for (const app of used) Lib.Orbexa.Install.opened(app, true);
    for (const { app, total } of wrong) correctTotal(app, total);
    for (const { app, total } of found) {
      const onAnswered = (outcome: StepOutcome) => {
        if (outcome === 'paid') usageReports.display_usage(app, total);
      };
      takeStep({ app, total, account: Lib.Member.current.id, onAnswered });
    }
  }),

  /** Reports a day of use. The app has counted `seconds` in all: the phone's own total goes before. */
  async track_usage(
    app: InstalledApp,
    seconds = 0,
    onAnswered?: Step['onAnswered'],
  ): Promise<void> {
    const account = Lib.Member.current.id;
    if (Lib.AppUsage.counts()) await readTotals([app]);
    takeStep({ app, total: totalOf(app) ?? seconds, account, onAnswered });
  },

  /** Shows a day of use that was paid: each app once a day, and together what comes while another modal is open. */
  display_usage(installedApp: InstalledApp, total_usage: number) {
    const usage = { installedApp, date: TimeHelper.isoWithOffset(), total_usage };
    if (Lib.Member.isOnboarding() || !isFirstToday(usage)) return;
    unseen.push(usage);
    if (unseen.length === 1) setTimeout(whenModalsAreFree, 1000, showUnseen);
  },

  /** Seconds of use that the server does not know of; all of them when today is paid already. */
  usage_change(app: InstalledApp): number {
    const played = TestMode.testing && Lib.Persona.findInstall(app.id);
    const total = played ? (played.total_usage ?? 0) : totalOf(app);
    if (total === undefined) return 0;
    const isPaid = !Lib.Orbexa.Usage.canToday(app.offer);
    return isPaid ? total : Math.abs(total - (app.total_usage ?? 0));
  },
};

/** The totals of 90 days. */
async function readTotals(apps: readonly InstalledApp[]) {
  const offers = apps.flatMap(({ offer }) => offer ?? []);
  const usage = await Lib.AppUsage.getUsageStats(offers, 90, 30_000);
  for (const [name, time] of Object.entries(usage ?? {})) {
    total_usage[name] = Math.floor(time / 1000);
  }
}

async function correctTotal(app: InstalledApp, total: number) {
  reported.set(app.id, mark(total));
  if ((app.total_usage ?? 0) > total) {
    Lib.Event.track('app_usage_out_of_sync', Lib.Orbexa.Network.eventAttributes(app.offer));
  }
  const isHeard = await Lib.Orbexa.Install.update(app, { total_usage: total });
  if (!isHeard) reported.delete(app.id);
}

function showUnseen() {
  Lib.Modals.component(createElement(Lib.AppUsageFound, { usage: unseen }));
  unseen = [];
}

function isFirstToday({ installedApp, date }: FoundUsage) {
  const key = `UsageChange.${installedApp.id ?? 0}` as const;
  const last = Store.get(key, '');
  if (last && TimeHelper.str_date(new Date(last)) >= TimeHelper.str_date()) return false;
  Store.set(key, date);
  return true;
}

/** Of several apps the last one goes first, and the others are found again. */
const takeLast = limit(5000, 'latest', postStep);
const takeFirstAndLast = limit(5000, 'first and latest', postStep);
function takeStep(step: Step) {
  const take = Lib.Build.isDebug() ? takeFirstAndLast : takeLast;
  take(step);
}

async function postStep(step: Step) {
  const { app, total, account, isRetry, onAnswered } = step;
  const { id, offer, offer_id, daily_points } = app;
  const { Install, Network } = Lib.Orbexa;
  // It may have been found twice before it was sent.
  if (Lib.Member.current.id !== account || reported.get(id) === mark(total)) return;
  reported.set(id, mark(total));
  const isPaying = earnsToday(app);
  const answer = await Network.remote.post<{ status?: string; result?: unknown }>(
    '/v2/actions.json',
    {
      action_params: {
        action_type: 'step',
        offer_id,
        installed_app_id: id,
        points: daily_points,
        total_usage: total,
      },
    },
  );
  if (!isDecided(answer)) {
    reported.delete(id);
    askLater(`step/${id}`, () => postStep(step));
    return;
  }
  Throttle.daily(`${offer_id}-step`, () =>
    Lib.Event.track('orbexa_step', Network.eventAttributes(offer)),
  );
  if (answer.reply?.status === 'ok') {
    const step_count = (Install.find_in_cache(id)?.step_count ?? 0) + (isPaying ? 1 : 0);
    Install.updateCache(app, { step_count, total_usage: total });
    Network.addStep(offer_id);
    Trigger.fire('Orbexa.usage_tracked');
    Lib.InstallUsage.complete_app_session(id);
    onAnswered?.(isPaying ? 'paid' : 'noted');
  } else if (isRetry) {
    onAnswered?.('refused');
  } else {
    tellRefusal(answer.reply?.result);
    setTimeout(tryOnceMore, 60_000, step);
  }
  Network.refresh_cache();
}

const earnsToday = ({ offer, ongoing_usage_unlocked }: InstalledApp) =>
  ongoing_usage_unlocked !== false && Lib.Orbexa.Usage.canToday(offer);

/** After a refusal, unless there was more to report meanwhile. */
function tryOnceMore(step: Step) {
  const { app, total } = step;
  if (reported.get(app.id) !== mark(total)) return;
  reported.delete(app.id);
  postStep({ ...step, isRetry: true });
}

function tellRefusal(reason: unknown) {
  Lib.Event.track('orbexa_step_failed');
  const detail = reason && Lib.Member.isDeveloper() ? `\n${JSON.stringify(reason)}` : '';
  Lib.Modals.alert(`There was a problem tracking this action.${detail}`, 'Oh snap!');
}

onOtherAccount('usageReports', () => {
  unseen = [];
});
