import { Lib } from '../lib/Lib';
import { type InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { AppSession, ChallengeGroup } from '../lib/records/offerRecords';
import { pathSegment } from '../lib/server/pathSegment';
import { isAccepted, isAcknowledged, listOf, recordWith } from '../lib/server/response';
import { sendOnce } from '../lib/server/sendOnce';

/** Calls of the offer network whose data are not kept here. They return undefined when the call failed. */
export const networkCalls = {
  async createAppSession(
    installed_app_id: number,
    target_duration: number,
  ): Promise<AppSession | undefined> {
    const session = { installed_app_id, target_duration };
    return recordWith(await remote().post<AppSession>('/v1/app_sessions.json', session), 'id');
  },

  async updateAppSession(id: number, duration: number): Promise<boolean> {
    return isAccepted(
      await remote().put<object>(`/v1/app_sessions/${pathSegment(id)}.json`, { duration }),
    );
  },

  /** Returns whether the session has ended. A session that the server refuses to end is over already. */
  async deleteAppSession(id: number): Promise<boolean> {
    const response = await remote().del('/v1/app_sessions', id);
    return isAcknowledged(response);
  },

  /** The session in which the member is using an app, even if it was started on another phone. */
  async checkForAppSession(): Promise<AppSession | undefined> {
    const response = await remote().get<AppSession>('/v1/app_sessions/in_progress.json');
    return recordWith(response, 'installed_app');
  },

  /** Reports a goal that the installed app did not report by itself. Returns whether the server accepted it. */
  async completeBonus(goal: ReportedGoal): Promise<boolean> {
    const timesBefore = timesCompleted(goal);
    const response = await sendOnce(
      `${manualCompletion} ${goal.installed_app_id} ${goal.offer_bonus_id}`,
      async () => {
        const response = await remote().post<object>(manualCompletion, goal);
        // An empty response accepts the report too, so there is nothing to look up.
        return isAccepted(response) ? { ...response, body: { success: true } } : response;
      },
      async () => {
        if (!(await Lib.Orbexa.Install.index_unthrottled())) return undefined;
        return timesCompleted(goal) > timesBefore ? { success: true } : null;
      },
    );
    return Boolean(response && isAccepted(response));
  },

  /** Returns whether the server accepted it. */
  async completeChallenge(guid?: string | null): Promise<boolean> {
    if (!guid) return false;
    return isAccepted(
      await remote().put<object>(`/v2/offer_challenge/${pathSegment(guid)}/complete`),
    );
  },

  async createNewChallengeGroup(params: object = {}): Promise<ChallengeGroup | undefined> {
    const debug = Lib.Member.isDeveloper() || undefined;
    const response = await remote().get<ChallengeGroup>('/dev/create_challenge_group', {
      ...params,
      debug,
    });
    const group = recordWith(response, 'challenges');
    if (group?.challenges.length) await Lib.Orbexa.Challenge.offerChallenges();
    return group;
  },

  /** A sample of how the offer's app looks once it is installed. */
  async getInstalledAppPreview(offer_id: number): Promise<InstalledAppModel | undefined> {
    const response = await remote().get<{ result?: InstalledApp }>('/v2/installed_apps/test_view', {
      offer_id,
    });
    const preview = recordWith(response, 'result');
    return preview && new InstalledAppModel(preview.result);
  },

  /** Returns whether the server accepted it. */
  async reportUninstalledApp(id: number): Promise<boolean> {
    const path = `/v2/installed_apps/${pathSegment(id)}/uninstall`;
    return recordWith(await remote().post(path), 'status')?.status === 'ok';
  },

  /** The offer network's record of this phone. */
  async device(): Promise<{ confirmation_rate?: number } | undefined> {
    const advertising_id = Lib.AdTracking.adId();
    return listOf<{ confirmation_rate?: number }>(
      await remote().get('/v1/devices.json', { advertising_id }),
    )?.[0];
  },
};

interface ReportedGoal {
  installed_app_id: number;
  offer_bonus_id: number;
}

const remote = () => Lib.Orbexa.Network.remote;

const manualCompletion = '/v1/installed_apps/manual_complete_bonus';

/** How often the member has completed a goal. Some can be completed several times. */
function timesCompleted({ installed_app_id, offer_bonus_id }: ReportedGoal): number {
  const { bonuses } = Lib.Orbexa.Install.find_in_cache(installed_app_id) ?? {};
  const bonus = bonuses?.find((other) => other.offer_bonus_id === offer_bonus_id);
  return Math.max(bonus?.total_count ?? 0, Number(bonus?.completed ?? false));
}
