import { Lib } from '../lib/Lib';
import { type InstalledApp, InstalledAppModel } from '../lib/records/InstalledAppModel';
import type { AppSession, ChallengeGroup } from '../lib/records/offerRecords';
import { pathSegment } from '../lib/server/pathSegment';
import { isAcknowledged, listOf, recordWith, type ServerResponse } from '../lib/server/response';

/** Calls of the offer network that keep nothing. They answer nothing when it gave no good answer. */
export const networkCalls = {
  async createAppSession(
    installed_app_id: number,
    target_duration: number,
  ): Promise<AppSession | undefined> {
    const session = { installed_app_id, target_duration };
    return recordWith(await remote().post<AppSession>('/v1/app_sessions.json', session), 'id');
  },

  async updateAppSession(id: number, duration: number): Promise<boolean> {
    return isTaken(await remote().put(`/v1/app_sessions/${pathSegment(id)}.json`, { duration }));
  },

  /** A session that the server refuses to end is over already. */
  async deleteAppSession(id: number): Promise<boolean> {
    const response = await remote().del('/v1/app_sessions', id);
    return isAcknowledged(response);
  },

  /** The session in which the member is to use an app, also one from another phone. */
  async checkForAppSession(): Promise<AppSession | undefined> {
    const response = await remote().get<AppSession>('/v1/app_sessions/in_progress.json');
    return recordWith(response, 'installed_app');
  },

  /** Reports a goal that the app forgot to report. Answers whether the server has taken it. */
  async completeBonus(params: {
    installed_app_id: number;
    offer_bonus_id: number;
  }): Promise<boolean> {
    return isTaken(await remote().post('/v1/installed_apps/manual_complete_bonus', params));
  },

  async completeChallenge(guid?: string | null): Promise<boolean> {
    if (!guid) return false;
    return isTaken(await remote().put(`/v2/offer_challenge/${pathSegment(guid)}/complete`));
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

  /** How an offer's app would look once it is installed. */
  async getInstalledAppPreview(offer_id: number): Promise<InstalledAppModel | undefined> {
    const response = await remote().get<{ result?: InstalledApp }>('/v2/installed_apps/test_view', {
      offer_id,
    });
    const preview = recordWith(response, 'result');
    return preview && new InstalledAppModel(preview.result);
  },

  async reportUninstalledApp(id: number): Promise<boolean> {
    return isTaken(await remote().post(`/v2/installed_apps/${pathSegment(id)}/uninstall`));
  },

  /** The member's phone as the offer network knows it. */
  async device(): Promise<{ confirmation_rate?: number } | undefined> {
    const advertising_id = Lib.AdTracking.adId();
    return listOf<{ confirmation_rate?: number }>(
      await remote().get('/v1/devices.json', { advertising_id }),
    )?.[0];
  },
};

const remote = () => Lib.Orbexa.Network.remote;

/** A refusal may come as a good answer too. */
function isTaken({ body, failed }: ServerResponse<{ success?: boolean; status?: string }>) {
  return !failed && body?.success !== false && (body?.status ?? 'ok') === 'ok';
}
