import { Lib } from '../lib/Lib';
import { ActivityModel } from '../lib/records/ActivityModel';
import type { InstalledApp } from '../lib/records/InstalledAppModel';
import type { Challenge, OfferBonus } from '../lib/records/offerRecords';

/** Converts bonuses of apps and challenges of groups into activities, for the lists that show both. */
export const activityConverters = {
  /** Looks the app up if it isn't passed. Returns an empty activity when the member doesn't have the app. */
  convertBonusToActivity(bonus: OfferBonus, app?: InstalledApp | null): ActivityModel {
    const installed =
      app ?? Lib.Orbexa.Network.getInstalledApps().find(({ id }) => id === bonus.installed_app_id);
    if (!installed) return new ActivityModel();
    const { points, daily_cap } = bonus;
    return new ActivityModel({
      ...bonus,
      additional_points: bonus.additional_points ?? 0,
      app_id: String(installed.bundle),
      app_title: installed.title,
      available_at: new Date().toString(),
      challenge_title: bonus.title,
      challenge_type: bonus.bonus_type,
      daily_cap: daily_cap ?? 0,
      daily_count: bonus.daily_count ?? 0,
      expires_at: '',
      guid: String(bonus.offer_bonus_id),
      icon: installed.icon,
      incremental_usage: 0,
      start_usage: 0,
      total_cap: bonus.total_cap ?? 1,
      total_count: bonus.total_count ?? 0,
      total_points: (points ?? 0) * Math.max(1, daily_cap ?? 1),
      turns_count: bonus.turns_count ?? 0,
      weight: 1,
    });
  },

  convertChallengeToActivity(challenge?: Challenge | null): ActivityModel {
    return new ActivityModel({
      ...challenge,
      additional_points: challenge?.additional_points ?? 0,
      available: true,
      completed: Boolean(challenge?.completed_at),
      daily_cap: 0,
      daily_count: 0,
      daily_count_date: 0,
      hidden: false,
      hidden_until: '',
      locked: false,
      locked_until: '',
      position: 0,
      total_cap: 1,
      total_count: 0,
      turns_count: challenge?.turns_count ?? 0,
      unlocks_ongoing_usage: false,
      weight: 1,
    });
  },

  mapBonusesToActivities: (
    bonuses?: readonly OfferBonus[] | null,
    app?: InstalledApp | null,
  ): ActivityModel[] =>
    (bonuses ?? []).map((bonus) => activityConverters.convertBonusToActivity(bonus, app)),

  mapChallengesToActivities: (challenges?: readonly Challenge[] | null): ActivityModel[] =>
    (challenges ?? []).map(activityConverters.convertChallengeToActivity),
};
