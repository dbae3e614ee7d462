import { Lib } from '../lib/Lib';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import type { OfferAction } from '../lib/records/offerRecords';
import { Store } from '../lib/Store';
import { outbox } from '../lib/server/outbox';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
import { TimeHelper } from '../lib/time/TimeHelper';
import { forgetReported, isReported, reportTotal } from './totalReports';

declare module '../lib/Trigger' {
  interface Events {
    /** A day of use was paid. */
    'AppUsage.completed': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** Where earlier versions of the app kept the days that were owed. */
    'app/usage/owed': readonly `app/usage/${number}/${string}`[];
  }
}

/** The installed app that was used. One day of it is paid like the other. */
interface Day {
  id: number;
}

const days = outbox<Day, OfferAction>('day of use', {
  async send(day, isRepeated) {
    const { id } = day;
    const app = await installOf(id);
    // A new one may come with the next list.
    if (!app) return isRepeated && Lib.Orbexa.Network.hasLists ? false : undefined;
    // An app pays one day a day: the next one waits for tomorrow, and to hear what became of this one.
    const isNext = days.next((other) => other.id === id) === day;
    if (!isNext || Lib.Orbexa.Usage.isPaidToday(app)) return undefined;
    if (!paysDays(app) || !Lib.Orbexa.Usage.earnsDay(app)) return false;
    const isTaken = await reportTotal(app, await Lib.Orbexa.Install.totalUntilNow(app), isRepeated);
    if (isTaken) {
      Lib.Orbexa.Install.updateCache(app, { step_count: (app.step_count ?? 0) + 1 });
      Lib.Orbexa.Network.addStep(app.offer_id);
      onPaid(id);
    }
    // After a refusal it is asked for once more.
    return isTaken === false && !isRepeated ? undefined : isTaken;
  },
  async find({ id }) {
    // What was paid today has its day already.
    const canLook = isFirstToday(paid(id)) && (await Lib.Orbexa.Install.index_unthrottled());
    return canLook ? stepsOf(await installOf(id)) : undefined;
  },
  createdAt: ({ created_at }) => created_at,
  async onFound({ id }) {
    const app = await installOf(id);
    if (app && Lib.Orbexa.Usage.isPaidToday(app)) onPaid(id);
  },
});

for (const key of Store.get('app/usage/owed', [])) {
  const [, , id, day = ''] = key.split('/');
  const date = TimeHelper.dayOf(day.replace(/(....)(..)(..)/, '$1-$2-$3'));
  days.importOlder({ id: Number(id) }, date.getTime());
}
Store.rm('app/usage/owed');

/** Whether today's use of an installed app can still earn a day. */
export function canReportDay(app: InstalledApp): boolean {
  const { id = 0, completed_at } = app;
  // What was paid today may have been a day before.
  const isPayable = Lib.Orbexa.Usage.earnsDay(app) || !isFirstToday(paid(id));
  return isPayable && !completed_at && isFirstToday(used(id));
}

/** A day of use is about to be reported, and all use until then with it. */
export const isOnItsWay = ({ id }: InstalledApp) =>
  days.has((day) => day.id === id) && isFirstToday(paid(id ?? 0));

/** Tells the server of more use: of a day that is to be paid, or of the total alone. */
export async function reportUse(app: InstalledApp): Promise<void> {
  const { id } = app;
  if (!id) return;
  if (canReportDay(app) && paysDays(app)) {
    Throttle.incr_today(used(id));
    days.add({ id });
    return;
  }
  const held = Lib.Orbexa.Install.find_in_cache(id);
  if (!held || isOnItsWay(held)) return;
  const total = await Lib.Orbexa.Install.totalUntilNow(held);
  if (total <= (held.total_usage ?? 0) || isReported(held, total)) return;
  if (await reportTotal(held, total)) refresh();
}

/** For developers: the servers have forgotten it too. */
export function forgetReports() {
  forgetReported();
  for (const { id } of Lib.Orbexa.Network.installedApps) {
    for (const mark of [used(id), paid(id)]) Throttle.rm_today(mark);
  }
}

/** The days on which an app was used for long enough, and those on which such a day was paid. */
const used = (id: number | null) => `app/usage/complete/${id}`;
const paid = (id: number | null) => `app/usage/paid/${id}`;
const isFirstToday = (key: string) => Throttle.below_daily_limit(key, 1);

/** Some pay for days only after a first goal. */
const paysDays = ({ ongoing_usage_unlocked }: InstalledApp) => ongoing_usage_unlocked !== false;

/** At a start the apps are still to come. */
async function installOf(id: number) {
  if (!Lib.Orbexa.Network.hasLists) await Lib.Orbexa.Install.index_unthrottled();
  return Lib.Orbexa.Install.find_in_cache(id);
}

const stepsOf = (app?: InstalledApp) =>
  (app?.actions ?? []).filter(({ action_type }) => action_type === 'step');

function onPaid(id: number) {
  Throttle.incr_today(paid(id));
  refresh();
  Trigger.fire('AppUsage.completed');
  const app = Lib.Orbexa.Install.find_in_cache(id);
  if (app) Lib.Orbexa.Install.display_usage(app, app.total_usage ?? 0);
}

/** Points may have come, of which no event tells without the realtime connection. */
function refresh() {
  Lib.Orbexa.Network.refresh_cache();
  Lib.Member.load();
}
