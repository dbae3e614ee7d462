import type { InstalledApp } from './InstalledAppModel';

/** The records of the offer network, as it sends them. Any field may be missing or null. */

/** Points by their kind. Some are sent as text. */
export type PointPotentials = Partial<Record<PointSource | (string & {}), number | string | null>>;

type PointSource = 'install' | 'app_usage' | 'goal' | 'purchase' | 'ad_supported';

export interface AdvertisedApp {
  id?: number;
  itunes_id?: string | number | null;
  android_package_name?: string | null;
  screenshots?: string[] | null;
  name?: string | null;
  category?: string | null;
  rating?: number | null;
}

/** A goal in an app, with the member's progress. */
export interface OfferBonus {
  id?: number;
  offer_id?: number;
  installed_app_id?: number;
  offer_bonus_id?: number;
  title?: string | null;
  points?: number | null;
  additional_points?: number | null;
  bonus_type?: string | null;
  position?: number | null;
  daily_cap?: number | null;
  daily_count?: number | null;
  daily_count_date?: string | null;
  total_cap?: number | null;
  total_count?: number | null;
  available?: boolean | null;
  completed?: boolean | null;
  completed_at?: string | null;
  locked?: boolean | null;
  locked_until?: string | null;
  hidden?: boolean | null;
  hidden_until?: string | null;
  unlocks_ongoing_usage?: boolean | null;
  /** The time that most players need, in minutes. */
  ttc?: number | null;
  post_ttc?: boolean | null;
  force_complete_by?: string | null;
  turns_count?: number | null;
  turns_remaining_count?: number | null;
  turns_required?: number | null;
  created_at?: string | null;
  updated_at?: string | null;
}

/** An event that earned points in an app: a day of use ("step") or a bonus. */
export interface OfferAction {
  id?: number;
  offer_id?: number;
  installed_app_id?: number;
  action_type?: string;
  points?: number | null;
  total_usage?: number | null;
  offer_bonus_id?: number | null;
  created_at?: string;
}

/** One activity of the member's group. */
export interface Challenge {
  id?: number;
  guid?: string;
  app_id?: string | null;
  app_title?: string | null;
  icon?: string | null;
  challenge_title?: string | null;
  challenge_type?: string | null;
  available_at?: string | null;
  expires_at?: string | null;
  completed_at?: string | null;
  created_at?: string | null;
  updated_at?: string | null;
  total_points?: number | null;
  additional_points?: number | null;
  incremental_usage?: number | null;
  start_usage?: number | null;
  weight?: number | null;
  ttc?: number | null;
  post_ttc?: boolean | null;
  force_complete_by?: string | null;
  turns_count?: number | null;
  turns_remaining_count?: number | null;
  turns_required?: number | null;
  provider?: string | null;
}

/** Challenges that pay more when all of them are done. */
export interface ChallengeGroup {
  group_name?: string | null;
  created_at?: string | null;
  updated_at?: string | null;
  expires_at?: string | null;
  total_group_points?: number | null;
  reward_status?: string | null;
  ttc_minutes?: number | null;
  player_message?: string | null;
  /** Whether this is a step for new members. */
  onboarding?: boolean | null;
  challenges?: Challenge[] | null;
}

export interface TodaysActions {
  /** The apps that the member installed today. */
  installs: readonly InstalledApp[];
  actions: readonly OfferAction[];
}

/** A period in which the member should use an app. */
export interface AppSession {
  id?: number;
  installed_app_id?: number;
  installed_app?: InstalledApp | null;
  /** When the required time of use was reached. */
  target_end_at?: string | null;
  /** The phone on which the session was started. */
  device?: { advertising_id?: string | null } | null;
}
