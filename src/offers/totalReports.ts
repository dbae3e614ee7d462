import { Lib } from '../lib/Lib';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import { Store } from '../lib/Store';
import { type Outcome, openOutcome } from '../lib/server/outbox';
import { hasClearOutcome } from '../lib/server/response';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
import { wait } from '../lib/time/wait';

declare module '../lib/Store' {
  interface StoredValues {
    /** The total of an installed app that the server last accepted from this phone. */
    [total: `app/usage/reported/${number}`]: number;
  }
}

declare module '../lib/Trigger' {
  interface Events {
    /** The server has accepted a report of more use. */
    'Orbexa.usage_tracked': undefined;
  }
}

/** The totals that are on their way, or were accepted since the start. */
const reported = new Map<InstalledApp['id'], number>();
const accepted = (id: InstalledApp['id']) => `app/usage/reported/${id ?? 0}` as const;

/**
 * The total of an app that this phone reported last. New use is what exceeds it, even if the server has a lower
 * one. Otherwise two phones would replace each other's total at every start, and the server would pay for it.
 */
export const reportedTotal = ({ id }: InstalledApp): number =>
  reported.get(id) ?? Store.get(accepted(id), 0);

/** Call this when the server has accepted a total. */
export const setReported = (id: InstalledApp['id'], total: number) =>
  Store.set(accepted(id), total);

export function forgetReported(id: InstalledApp['id']) {
  reported.delete(id);
  Store.rm(accepted(id));
}

/**
 * Waits until a total may be reported, and counts it as reported from now on. The first report is sent immediately,
 * because the member may leave again. Further ones follow every five seconds, or when the member is back.
 */
export async function waitForTurn({ id }: InstalledApp, total: number) {
  reported.set(id, total);
  const now = Date.now();
  const start = Math.max(now, nextReportAt);
  nextReportAt = start + 5000;
  if (start > now) await wait(start - now);
}
let nextReportAt = 0;

/** Reports the total after more use, for which the server may pay a day. */
export async function reportTotal(
  app: InstalledApp,
  total: number,
  isSilent = false,
): Promise<Outcome> {
  const { id, offer, offer_id, daily_points } = app;
  const { Install, Network } = Lib.Orbexa;
  // After an account switch, the member has other apps.
  if (!Install.find_in_cache(id)) return undefined;
  const response = await Network.remote.post<{ status?: string; result?: unknown }>(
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
  if (!Install.find_in_cache(id)) return undefined;
  if (!hasClearOutcome(response)) {
    reported.delete(id);
    return openOutcome(response);
  }
  Throttle.daily(`${offer_id}-step`, () =>
    Lib.Event.track('orbexa_step', Network.eventAttributes(offer)),
  );
  const isAccepted = response.body?.status === 'ok';
  if (isAccepted) {
    setReported(id, total);
    Install.updateCache(app, { total_usage: total });
    Trigger.fire('Orbexa.usage_tracked');
    Lib.InstallUsage.complete_app_session(id);
  } else if (!isSilent) showRefusal(response.body?.result);
  return isAccepted;
}

/** Corrects the server's total without reporting a day of use. */
export async function correctTotal(app: InstalledApp, total: number) {
  const { id } = app;
  reported.set(id, total);
  if ((app.total_usage ?? 0) > total) {
    Lib.Event.track('app_usage_out_of_sync', Lib.Orbexa.Network.eventAttributes(app.offer));
  }
  const isUpdated = await Lib.Orbexa.Install.update(app, { total_usage: total });
  // The new total may have completed a challenge.
  if (isUpdated) {
    setReported(id, total);
    Lib.Member.load();
  } else reported.delete(id);
}

function showRefusal(reason: unknown) {
  Lib.Event.track('orbexa_step_failed');
  const detail = reason && Lib.Member.isDeveloper() ? `\n${JSON.stringify(reason)}` : '';
  Lib.Modals.alert(`There was a problem tracking this action.${detail}`, 'Oh snap!');
}
