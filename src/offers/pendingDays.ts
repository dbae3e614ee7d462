import { Lib } from '../lib/Lib';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { Store } from '../lib/Store';
import { type Outcome, outbox } from '../lib/server/outbox';
import { phoneTime } from '../lib/server/serverClock';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
import { TimeHelper } from '../lib/time/TimeHelper';
import {
  correctTotal,
  forgetReported,
  reportedTotal,
  reportTotal,
  setReported,
  waitForTurn,
} from './totalReports';

declare module '../lib/Trigger' {
  interface Events {
    /** A day of use was paid. */
    'AppUsage.completed': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The day of use of an installed app that this phone reported last. */
    [report: `app/usage/last_report/${number}`]: Report;
  }
}

/**
 * A day on which the member used an installed app for the required time (see `usageTarget.ts`). Earlier versions of
 * our app have stored days without a date or a total.
 */
interface Day {
  /** The ID of the installed app. */
  id: number;
  /** The date on the phone's calendar. */
  date?: string;
  /** The app's total use until then. Only use beyond it can count for a later day. */
  total?: number;
}

interface Report {
  date?: string;
  /** The app's `step_count`, which is its number of paid days, once this day is paid. */
  steps: number;
  /** The app's total use. */
  total: number;
}

/**
 * When a day of use is paid. The server pays only one day of each app a day. So the oldest one is paid as soon as
 * the server has paid none today, and the others wait.
 */
function whenPaid(day: Day, app: InstalledApp): 'now' | 'later' | 'never' {
  const { Network, Usage } = Lib.Orbexa;
  const isOldest = pendingDaysOf(day)[0] === day;
  if (!isOldest || !Network.hasTodaysActions()) return 'later';
  if (Usage.isPaidToday(app)) return isToday(day) && isPaidElsewhere(app) ? 'never' : 'later';
  const canEarn = Usage.paysDays(app) && !app.completed_at && Usage.canToday(app.offer);
  return canEarn ? 'now' : 'never';
}

/** The days of use that the server has yet to pay. It pays a day when it gets a report of the app's total use. */
const pendingDays = outbox<Day>('day of use', {
  async send(day, isRetry): Promise<Outcome> {
    const app = await findInstall(day.id, isRetry);
    // An app that was just installed may be missing until the next list.
    if (!app) return isRetry && Lib.Orbexa.Network.hasLists ? false : 'unsent';
    const turn = whenPaid(day, app);
    if (turn !== 'now') return turn === 'later' ? 'unsent' : false;
    const outcome = await reportDay(day, app, isRetry);
    // A refused day is sent once more.
    return outcome === false && !isRetry ? 'unsent' : outcome;
  },
  /** After a lost response, the number of paid days shows whether the report has arrived. */
  async find({ id, date }) {
    if (!(await Lib.Orbexa.Install.index_unthrottled())) return undefined;
    const report = lastReport(id);
    const hasArrived = stepsOf(Lib.Orbexa.Install.find_in_cache(id)) >= report.steps;
    return date && date === report.date && hasArrived ? [report] : [];
  },
  onFound({ id }) {
    setReported(id, lastReport(id).total);
    onPaid(id);
  },
});

/** Reports more use of an app to the server: a day that has to be paid, or only the new total. */
export async function reportUse(app: InstalledApp): Promise<void> {
  const { id } = app;
  if (!id) return;
  const total = await Lib.Orbexa.Install.totalUntilNow(app);
  const canCount = canCountToday(app) && Lib.Orbexa.Usage.paysDays(app);
  const day = canCount && (await dayOfUse(app, total));
  // Another call may have counted it in the meantime.
  if (day && !isCounted(id, day.date)) {
    Throttle.incr(countKey(id, day.date));
    pendingDays.add({ id, ...day });
  } else await reportNewTotal(id, total);
}

/**
 * The day that new use of an app completes, if any. Use that the member sees only the next morning still counts for the
 * day before. Otherwise it would take the place of today's.
 */
async function dayOfUse(app: InstalledApp, total: number) {
  const { Install, Network } = Lib.Orbexa;
  const target = Network.targetSessionDuration();
  const today = { date: TimeHelper.str_date(), total };
  if (Lib.InstallUsage.get_daily_usage(app) >= target) return today;

  const yesterday = TimeHelper.str_date(TimeHelper.subtract(TimeHelper.midnight(), 1, 'hours'));
  const canCountYesterday = !isCounted(app.id, yesterday);
  // Our own count reports only whole days, and this one began before midnight.
  if (!Lib.AppUsage.counts()) return canCountYesterday ? { date: yesterday, total } : today;

  const untilMidnight = total - ((await Install.totalSinceMidnight(app)) ?? total);
  const known = Math.max(app.total_usage ?? 0, reportedTotal(app), pendingTotal(app));
  if (untilMidnight - known >= target && canCountYesterday)
    return { date: yesterday, total: untilMidnight };
  return total - known >= target ? today : undefined;
}

async function reportNewTotal(id: number, total: number) {
  const { Install, Network } = Lib.Orbexa;
  // Right after a start, the list of apps is still missing.
  if (!Network.hasLists) await Install.index();
  const app = Install.find_in_cache(id);
  if (!app || belongsToPendingDay(app)) return;
  if (total <= Math.max(app.total_usage ?? 0, reportedTotal(app))) return;
  // The server may pay a day for each report. A pending day would then be paid twice.
  if (hasPendingDay(app)) return correctTotal(app, total);
  await waitForTurn(app, total);
  if ((await reportTotal(app, total)) === true) refresh();
}

/** Whether today can still become a day of use of an installed app. It may be paid later. */
export function canCountToday(app: InstalledApp): boolean {
  const { Usage } = Lib.Orbexa;
  if (isCounted(app.id) || app.completed_at) return false;
  return Usage.isPaidToday(app) ? !isPaidElsewhere(app) : Usage.canToday(app.offer);
}

/**
 * Whether today's payment was for today's use, which another phone of the member has reported. Otherwise it was
 * for an earlier day.
 */
function isPaidElsewhere(app: InstalledApp): boolean {
  const isFromThisPhone = stepsOf(app) <= lastReport(app.id).steps;
  // The server's day may begin before the phone's.
  const isFromYesterday = Lib.Orbexa.Network.actionsToday(app.offer).some(
    ({ created_at }) => created_at && phoneTime(new Date(created_at)) < TimeHelper.midnight(),
  );
  return !isFromThisPhone && !isFromYesterday;
}

/**
 * Whether new use of an app may belong to a pending day: one that is about to be reported, or one that was paid
 * while the list of apps doesn't show it yet.
 */
const belongsToPendingDay = (app: InstalledApp) =>
  hasPendingDay(app) &&
  (!Lib.Orbexa.Usage.isPaidToday(app) || stepsOf(app) < lastReport(app.id).steps);

/** The total use of an app until the latest day that waits to be paid. */
export const pendingTotal = (app: InstalledApp): number => pendingDaysOf(app).at(-1)?.total ?? 0;

/** For developers, after the test data on the server were reset. */
export function forgetReports() {
  for (const { id } of Lib.Orbexa.Network.installedApps) {
    forgetReported(id);
    Store.rm(reportKey(id));
    Throttle.rm(countKey(id));
  }
}

/** Reports the total use of an app, for which the server pays the day. */
async function reportDay(day: Day, app: InstalledApp, isSilent: boolean) {
  const { id, date } = day;
  const { Install, Network } = Lib.Orbexa;
  const steps = stepsOf(app) + 1;
  const total = Math.max(day.total ?? (await Install.totalUntilNow(app)), app.total_usage ?? 0);
  await waitForTurn(app, total);
  const previous = lastReport(id);
  Store.set(reportKey(id), { date, steps, total });
  const sentOn = TimeHelper.str_date();
  const outcome = await reportTotal(app, total, isSilent);
  if (outcome === 'unsent') Store.set(reportKey(id), previous);
  if (outcome === true) {
    Install.updateCache(app, { step_count: steps });
    // After midnight, only the server knows which of the two days it has paid.
    if (sentOn === TimeHelper.str_date()) Network.addStep(app.offer_id);
    else Network.forgetToday();
    onPaid(id);
  }
  return outcome;
}

function onPaid(id: number) {
  refresh();
  Trigger.fire('AppUsage.completed');
  const app = Lib.Orbexa.Install.find_in_cache(id);
  if (app) Lib.Orbexa.Install.display_usage(app, app.total_usage ?? 0);
}

/** Without the realtime connection, no event reports new points. */
function refresh() {
  Lib.Orbexa.Network.refresh_cache();
  Lib.Member.load();
}

/**
 * Finds an installed app. Loads the member's apps and today's actions first if they are missing, as they are right
 * after a start and after midnight, and for a retry. If the app was paid today, it loads today's actions again, because
 * the server's next day may have begun.
 */
async function findInstall(id: number, isRetry: boolean) {
  const { Install, Network, Usage } = Lib.Orbexa;
  const app = Install.find_in_cache(id);
  const isPaid = app && Usage.isPaidToday(app);
  await Promise.all([
    (isRetry || !Network.hasLists) && Install.index(),
    (isRetry || isPaid || !Network.hasTodaysActions()) && Network.getTodaysActions_unthrottled(),
  ]);
  return Install.find_in_cache(id);
}

/** Marks the days on which an app was used for long enough. Each counts only once. */
const countKey = (id: InstalledApp['id'], date?: string) =>
  Throttle.daily_key(`app/usage/complete/${id}`, date);
const isCounted = (id: InstalledApp['id'], date?: string) =>
  Boolean(Throttle.val(countKey(id, date)));
const reportKey = (id: InstalledApp['id']) => `app/usage/last_report/${id ?? 0}` as const;
const lastReport = (id: InstalledApp['id']) =>
  Store.get(reportKey(id), { date: '', steps: 0, total: 0 });
const stepsOf = (app?: InstalledApp) => app?.step_count ?? 0;
const isToday = ({ date }: Day) => date === TimeHelper.str_date();
const pendingDaysOf = (app: Pick<InstalledApp, 'id'>) =>
  pendingDays.pending().filter(({ id }) => id === app.id);
const hasPendingDay = (app: InstalledApp) => pendingDaysOf(app).length > 0;
