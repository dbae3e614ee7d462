import { Lib } from '../lib/Lib';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { Store } from '../lib/Store';
import { outbox } from '../lib/server/outbox';
import { phoneTime } from '../lib/server/serverClock';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
import { TimeHelper } from '../lib/time/TimeHelper';
import { correctTotal, forgetReported, reportedTotal, reportTotal } from './totalReports';

declare module '../lib/Trigger' {
  interface Events {
    /** A day of use was paid. */
    'AppUsage.completed': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The `step_count` that an installed app will have once the day that was sent last is paid. */
    [steps: `app/usage/expected_steps/${number}`]: number;
  }
}

interface Day {
  /** The ID of the installed app that was used. */
  id: number;
}

/** Days of use that the server has yet to pay. */
const days = outbox<Day>('day of use', {
  async send(day, isRetry) {
    const { id } = day;
    const app = await findInstall(id);
    // An app that was just installed may be missing until the next list.
    if (!app) return isRetry && Lib.Orbexa.Network.hasLists ? false : undefined;
    // The server may have paid an earlier day today. Then it would accept this one without paying it.
    if (!Lib.Orbexa.Network.hasTodaysActions()) return undefined;
    // The server pays one day of each app a day, so further ones wait until tomorrow.
    const isNext = days.next((other) => other.id === id) === day;
    if (!isNext || isPaidToday(app)) return undefined;
    const { earnsDay, paysDays } = Lib.Orbexa.Usage;
    if (!paysDays(app) || !earnsDay(app)) return false;
    const step_count = (app.step_count ?? 0) + 1;
    Store.set(expectedSteps(id), step_count);
    const sentOn = TimeHelper.str_date();
    const isAccepted = await reportTotal(app, await Lib.Orbexa.Install.totalUntilNow(app), isRetry);
    if (isAccepted === true) {
      Lib.Orbexa.Install.updateCache(app, { step_count });
      // After midnight, only the server's list shows which of the two days it has paid.
      if (sentOn === TimeHelper.str_date()) Lib.Orbexa.Network.addStep(app.offer_id);
      else await Lib.Orbexa.Network.getTodaysActions_unthrottled();
      onPaid(app);
    }
    // If nothing was sent, the next payment is for another day, maybe of another phone.
    if (isAccepted !== undefined) Store.rm(expectedSteps(id));
    // A refused day is sent once more.
    return isAccepted === false && !isRetry ? undefined : isAccepted;
  },
  async find({ id }) {
    const { Install, Network } = Lib.Orbexa;
    // A further day waits until tomorrow, so there is nothing to look up.
    if (!isFirstToday(paid(id))) return undefined;
    const [hasLists] = await Promise.all([
      Install.index_unthrottled(),
      Network.getTodaysActions_unthrottled(),
    ]);
    if (!hasLists) return undefined;
    const app = Install.find_in_cache(id);
    const expected = Store.get(expectedSteps(id), Number.POSITIVE_INFINITY);
    return (app?.step_count ?? 0) >= expected ? [app] : [];
  },
  async onFound({ id }) {
    Store.rm(expectedSteps(id));
    const app = await findInstall(id);
    if (app && Lib.Orbexa.Usage.isPaidToday(app)) onPaid(app);
  },
});

/** Whether today's use of an installed app can still be paid as a day of use. */
export function canReportDay(app: InstalledApp): boolean {
  const { id = 0, completed_at } = app;
  if (completed_at || !isFirstToday(used(id))) return false;
  // The day that the server paid today may have been an earlier one, even if its response was lost.
  const isEarlierDay = !isFirstToday(paid(id)) || hasPendingDay(app) || wasPaidBeforeMidnight(app);
  return isEarlierDay || Lib.Orbexa.Usage.earnsDay(app);
}

/** The server's day may begin at another time than the phone's. Then this day is paid on its next one. */
const wasPaidBeforeMidnight = ({ offer }: InstalledApp) =>
  Lib.Orbexa.Network.actionsToday(offer).some(
    ({ created_at }) => created_at && phoneTime(new Date(created_at)) < TimeHelper.midnight(),
  );

const hasPendingDay = ({ id }: InstalledApp) => days.has((day) => day.id === id);

/**
 * Whether a pending day of use is about to be reported, which includes all use until then. It may also have been
 * paid already, if its response was lost.
 */
export const isBeingReported = (app: InstalledApp) =>
  hasPendingDay(app) && (!isPaidToday(app) || Store.get(expectedSteps(app.id ?? 0), 0) > 0);

/** Reports more use of an app to the server: a day that has to be paid, or only the new total. */
export async function reportUse(app: InstalledApp): Promise<void> {
  const { id } = app;
  if (!id) return;
  if (canReportDay(app) && Lib.Orbexa.Usage.paysDays(app)) {
    Throttle.incr_today(used(id));
    // What was sent for an earlier account is no longer pending.
    if (!hasPendingDay(app)) Store.rm(expectedSteps(id));
    days.add({ id });
    return;
  }
  const cached = Lib.Orbexa.Install.find_in_cache(id);
  if (!cached || isBeingReported(cached)) return;
  const total = await Lib.Orbexa.Install.totalUntilNow(cached);
  if (total <= Math.max(cached.total_usage ?? 0, reportedTotal(cached))) return;
  // The server may pay a day for each report. A pending day would then be paid twice.
  if (hasPendingDay(app)) await correctTotal(cached, total);
  else if ((await reportTotal(cached, total)) === true) refresh();
}

/** For developers, after the test data on the server were reset. */
export function forgetReports() {
  for (const { id } of Lib.Orbexa.Network.installedApps) {
    forgetReported(id);
    for (const mark of [used(id), paid(id)]) Throttle.rm_today(mark);
  }
}

/**
 * `used` marks the days on which an app was used for long enough, `paid` the days on which the server paid
 * for one.
 */
const used = (id: number | null) => `app/usage/complete/${id}`;
const paid = (id: number | null) => `app/usage/paid/${id}`;
const expectedSteps = (id: number) => `app/usage/expected_steps/${id}` as const;
const isFirstToday = (key: string) => Throttle.below_daily_limit(key, 1);

/** The server's list of today's actions may lag behind what this phone knows. */
const isPaidToday = (app: InstalledApp) =>
  Lib.Orbexa.Usage.isPaidToday(app) || !isFirstToday(paid(app.id ?? 0));

/**
 * Finds an installed app. Loads the member's apps and today's actions first if they are missing, as they are
 * right after a start. After midnight, today's actions are missing too.
 */
async function findInstall(id: number) {
  const { Install, Network } = Lib.Orbexa;
  await Promise.all([
    Network.hasLists || Install.index_unthrottled(),
    Network.hasTodaysActions() || Network.getTodaysActions_unthrottled(),
  ]);
  return Install.find_in_cache(id);
}

function onPaid(app: InstalledApp) {
  if (Lib.Orbexa.Usage.isPaidToday(app)) Throttle.incr_today(paid(app.id ?? 0));
  refresh();
  Trigger.fire('AppUsage.completed');
  const updated = Lib.Orbexa.Install.find_in_cache(app.id);
  if (updated) Lib.Orbexa.Install.display_usage(updated, updated.total_usage ?? 0);
}

/** Without the realtime connection, no event reports new points. */
function refresh() {
  Lib.Orbexa.Network.refresh_cache();
  Lib.Member.load();
}
