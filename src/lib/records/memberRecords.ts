import type { piiKeys } from '../../account/personalData';

/** Records that several subsystems use, as the servers send them. Any field may be missing or null. */

export interface SportsTeam {
  slug?: string;
  name?: string;
  fullname?: string;
  /** The league and the sport, such as "NFL Football". */
  sport_name?: string;
}

/** An edition of the app. `colors` is a single text, such as "#114805,#f8b231". */
export interface ProgramRecord {
  id?: number;
  name?: string;
  slug?: string;
  app_name?: string;
  sports_team_id?: number | string | null;
  sports_team?: SportsTeam | null;
  appinvite_image?: string;
  mobile_app_icon?: string;
  colors?: string;
  android_app_link?: string;
  ios_app_link?: string;
  first_name?: string;
}

export interface FeatureFlag {
  name?: string;
  value?: unknown;
}

/** A part of the app that is enabled for a member: a tile, a tab or a switch with its data. */
export interface FeatureEntry {
  slug?: string;
  weight?: number;
  favorite?: boolean;
  position?: number;
  ask_to_favorite?: boolean;
  /** Some features are sent for every member, but enabled only for a few. */
  available?: boolean;
  conversion_event?: string | null;
  data?: unknown;
}

export interface MemberSession {
  guid?: string;
  number?: number;
  daily_number?: number;
  created_at?: string;
}

export interface PrizeVariant {
  sku?: string;
  price?: number | string;
  points?: number;
  earn_points?: number;
  [detail: string]: unknown;
}

export type PhoneVerificationStatus =
  | 'no_phone_number'
  | 'unverified_phone_number'
  | 'pending_carrier_lookup'
  | 'invalid_carrier'
  | 'invalid_number'
  | 'failed_verification'
  | 'duplicate_phone_number'
  | 'verified';

export type DisabledReason =
  'generic' | 'below_min_version' | 'emulator_detected' | 'phone_verification' | 'out_of_country';

/** The member without personal data. Before sign-in it is a placeholder with `anonymous` set. */
export interface MemberRecord {
  anonymous?: boolean;
  id?: number | string;
  member_id?: number;
  guid?: string;
  player_id?: number | string;
  program_id?: number | string;
  program_slug?: string;
  points?: number;
  daily_points?: number;
  xp?: number | null;
  redemption_count?: number;
  account_age?: number | string;
  created_at?: string;
  player_created_at?: string;
  birth_year?: number | string | null;
  birthday?: string | null;
  gender?: string | null;
  player_age?: string | null;
  sports_team?: string | null;
  sports_team_icon?: string | null;
  sports_league?: string | null;
  prize_id?: number | null;
  prize_variant?: PrizeVariant | null;
  phone_verification_status?: PhoneVerificationStatus;
  disabled?: boolean | null;
  disabled_reason?: DisabledReason | null;
  player_fraud_level?: number | null;
  program_disabled?: boolean | null;
  developer?: boolean | null;
  ad_tester?: boolean | null;
  tester?: boolean | null;
  shutoff_ads?: boolean | null;
  has_facebook_token?: boolean | null;
  elite?: boolean | null;
  elite_joined_at?: string | null;
  elite_reserved_at?: string | null;
  onboarding_started_at?: string | null;
  onboarding_completed_at?: string | null;
  avatar?: string | null;
  ep?: unknown;
  ip_id?: unknown;
  clock_offset?: number | null;
  referrer_id?: number | string | null;
  session?: MemberSession | null;
  feature_flags?: FeatureFlag[];
  features?: FeatureEntry[];
}

/** Personal data. They are loaded when they are needed, and never stored. */
export type PersonalData = { [Name in (typeof piiKeys)[number]]?: string | null };

/** Whether the servers are available, and the message during maintenance. */
export interface Operations {
  status?: 'up' | 'down';
  system_maintenance?: string;
}
