import type { ComponentType } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { BonusRecord, PrizeRecord } from './records';

declare module '../lib/Lib' {
  interface Upcoming {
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
