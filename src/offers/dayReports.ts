import { askLater } from '../lib/askLater';
import type { InstalledApp } from '../lib/InstalledAppModel';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { isDecided } from '../lib/reply';
import { Throttle } from '../lib/Throttle';
import { TimeHelper } from '../lib/TimeHelper';
import { Trigger } from '../lib/Trigger';

declare module '../lib/Trigger' {
  interface Events {
    /** A day of use was reported. */
    'Orbexa.usage_tracked': undefined;
  }
}

/** A day of use, as it is reported. */
export interface DayOfUse {
  app: InstalledApp;
  /** Seconds since the install. */
  total: number;
  account?: number | string;
  onAnswered?: (outcome: Outcome) => void;
}

/** "noted": the total was taken, and no more is paid today. */
type Outcome = 'paid' | 'noted' | 'refused';

/** What was last reported for each app: without an answer that shows it, it is not sent again. */
const reported = new Map<InstalledApp['id'], string>();
/** What the app counts by itself begins anew each day. */
const mark = (total: number) =>
  Lib.AppUsage.counts() ? String(total) : `${TimeHelper.str_date()}: ${total}`;

export const isReported = ({ id }: InstalledApp, total: number) => reported.get(id) === mark(total);

/** For developers: the servers have forgotten it too. */
export const forgetReports = () => reported.clear();

/** The first one goes at once, as the member may leave again. Of several apps some are found again. */
export const reportDay = limit(5000, 'first and latest', (day: DayOfUse) => post(day));

/** Tells the server of a total that is not what it knows. */
export async function correctTotal(app: InstalledApp, total: number) {
  reported.set(app.id, mark(total));
  if ((app.total_usage ?? 0) > total) {
    Lib.Event.track('app_usage_out_of_sync', Lib.Orbexa.Network.eventAttributes(app.offer));
  }
  const isHeard = await Lib.Orbexa.Install.update(app, { total_usage: total });
  if (!isHeard) reported.delete(app.id);
}

async function post(day: DayOfUse, isRetry = false) {
  const { app, total, account, onAnswered } = day;
  const { id, offer, offer_id, daily_points } = app;
  const { Network } = Lib.Orbexa;
  // It may have been found twice before it was sent.
  if (Lib.Member.current.id !== account || isReported(app, total)) return;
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
    askLater(`step/${id}`, () => post(day, isRetry));
    return;
  }
  Throttle.daily(`${offer_id}-step`, () =>
    Lib.Event.track('orbexa_step', Network.eventAttributes(offer)),
  );
  if (answer.reply?.status === 'ok') {
    keep(day, isPaying);
    onAnswered?.(isPaying ? 'paid' : 'noted');
  } else if (isRetry) {
    onAnswered?.('refused');
  } else {
    tellRefusal(answer.reply?.result);
    setTimeout(tryOnceMore, 60_000, day);
  }
  Network.refresh_cache();
}

const earnsToday = (app: InstalledApp) =>
  app.ongoing_usage_unlocked !== false && Lib.Orbexa.Usage.earnsDay(app);

/** The server has taken it. */
function keep({ app, total }: DayOfUse, isPaid: boolean) {
  const { Install, Network } = Lib.Orbexa;
  const days = Install.find_in_cache(app.id)?.step_count ?? 0;
  Install.updateCache(app, { step_count: days + (isPaid ? 1 : 0), total_usage: total });
  Network.addStep(app.offer_id);
  Trigger.fire('Orbexa.usage_tracked');
  Lib.InstallUsage.complete_app_session(app.id);
}

function tellRefusal(reason: unknown) {
  Lib.Event.track('orbexa_step_failed');
  const detail = reason && Lib.Member.isDeveloper() ? `\n${JSON.stringify(reason)}` : '';
  Lib.Modals.alert(`There was a problem tracking this action.${detail}`, 'Oh snap!');
}

/** After a refusal, unless there was more to report meanwhile. */
function tryOnceMore(day: DayOfUse) {
  if (!isReported(day.app, day.total)) return;
  reported.delete(day.app.id);
  post(day, true);
}
