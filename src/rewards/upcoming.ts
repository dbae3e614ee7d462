import type { ComponentType } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { MemberSession } from '../lib/records';
import type { BonusRecord, PrizeRecord } from './records';

declare module '../lib/Lib' {
  interface Upcoming {
    /** Gives points to the member. */
    Reward: {
      /** Answers whether they were credited. A refusal is shown, unless `graceful`. */
      create(points: number, options?: RewardOptions): Promise<boolean>;
      /** Drops what is asked for within 2 seconds. */
      create_throttled(points: number, options?: RewardOptions): void;
      /** Takes points off the balance on screen, down to 0; the server has done so already. */
      rm_points(points: number): void;
      /** What was credited on this phone, newest first. */
      recent(): RewardRecord[];
      /** One page of the member's history. */
      index(params?: { page?: number; per_page?: number }): Promise<RewardRecord[] | undefined>;
      /** Today's points by their type. */
      daily_points_by_type(): Promise<Partial<Record<PointType, number>> | undefined>;
      /** The server tells of a new balance. */
      onServerCreated(message: RewardNotice): void;
    };

    /** The bonus for reaching the daily goal, which grows with each day in a row. */
    DailyBonus: {
      /** Points by day: `{ '2026-03-22': 5200 }`. */
      daily_points_history: DailyPoints;
      /** Loads the history. */
      init(): Promise<DailyPoints | undefined>;
      /** 1 to 5: the day of the streak that today is. */
      consecutive_days(threshold?: number): number;
      /** 0 to 5: the days that are done. Today counts once its bonus was granted. */
      currentDayEarned(): number;
      bonus(): number;
      bonus_tomorrow(): number;
      maxBonus(): number;
      goal(): number;
      /** "5,000" */
      goal_text(): string;
      /** "500" */
      daily_bonus_text(): string;
      /** The coin of the streak's day. */
      image(): string;
    };

    /** Drawings, entered with points or by what a member does. */
    Contests: {
      getContest(kind: ContestKind): Promise<ContestOccurrence[] | undefined>;
      /** "" without a picture. */
      getContestPrizeImageUrl(contest?: ContestOccurrence): string;
      /** Pays for an entry and shows it. Answers whether the member is in. */
      create_entry(contest: ContestOccurrence): Promise<boolean>;
      /** Shows what the member has won and not confirmed yet. */
      isWinner(): Promise<void>;
    };

    /** What a member agrees to before a first order. */
    TermsOfUse: {
      latest(): Promise<TermsOfUseRecord | undefined>;
      /** Nothing when the server does not say. */
      needed(): Promise<boolean | undefined>;
      /** Answers whether the server has taken it, and shows why not. */
      agree(terms: TermsOfUseRecord): Promise<boolean>;
    };

    PrizeCollection: {
      /** The prizes of a named collection; an empty list when it has none. */
      find(name: string): Promise<PrizeRecord[] | undefined>;
      /** What is offered to a new member. */
      onboarding(): Promise<PrizeRecord[] | undefined>;
    };

    /** Points that differ each time, around a set average. */
    RandomReward: {
      currentValue(type: RandomRewardType): number;
      /** Draws the next value. */
      refresh(type: RandomRewardType): void;
      set(type: RandomRewardType, value: number): void;
      /** Answers with what ends the listening. */
      onChange(type: RandomRewardType, listener: (value: number) => void): () => void;
      rand(average: number, cap?: number): number;
    };

    /** A gold pill: "+1,500". */
    PointsBubble: ComponentType<{
      points?: number;
      plus?: boolean;
      style?: StyleProp<ViewStyle>;
      textStyle?: StyleProp<TextStyle>;
    }>;

    /** Celebrates points: `Lib.Modals.component(<PointsModal … />)`. */
    PointsModal: ComponentType<PointsModalProps>;
  }
}

export type PointType =
  | 'fist_bump'
  | 'read_more'
  | 'games'
  | 'native_ads'
  | 'engagement'
  | 'app_installs'
  | 'ad_supported'
  | 'trivia_tryouts'
  | 'trivia'
  | 'survey'
  | 'messaging';

export interface RewardOptions {
  name?: string;
  /** Stands in the member's history. */
  notes?: string;
  message?: string;
  exp?: 'day' | 'none' | 'never';
  point_type?: PointType;
  /** A refusal is not shown. */
  graceful?: boolean;
  /** Shows what was earned, with this text. */
  modal?: string;
  [detail: string]: unknown;
}

export interface RewardRecord extends RewardOptions {
  id?: number;
  points?: number;
  created_at?: string;
}

export interface RewardNotice {
  balance?: number;
  daily_points?: number;
  session?: MemberSession | null;
}

export type DailyPoints = Record<string, number | null | undefined>;

export type ContestKind = 'hourly' | 'daily' | 'custom' | 'specials';

export interface ContestOccurrence {
  id?: number;
  name?: string;
  body?: string;
  assets_folder?: string;
  /** "by_pay" costs points; any other counts events. */
  entry_type?: string;
  entry_points?: number;
  entry_count?: number;
  max_entries_per_player?: number | null;
  entry_event_name?: string;
  entry_event_count?: number;
  event_count?: number;
  entry_event_target?: string;
  call_to_action?: string;
  end_at?: string;
  previous_winner?: { name?: string; avatar?: string } | null;
  prize_type?: string;
  points?: number;
  prize_target?: string | null;
}

export interface TermsOfUseRecord {
  id?: number;
  body?: string;
  major_version?: number;
  minor_version?: number;
  updated_at?: string;
}

export type RandomRewardType = 'webview' | 'high5' | 'article';

export interface PointsModalProps {
  title: string;
  subtitle: string;
  points?: number;
  bonus?: BonusRecord;
}

declare module '../lib/Trigger' {
  interface Events {
    'Points.earned': undefined;
  }
}
