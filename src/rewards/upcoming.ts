import type { ComponentType } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { PrizeRecord } from './records';

declare module '../lib/Lib' {
  interface Upcoming {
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

    /** A gold pill: "+1,500". */
    PointsBubble: ComponentType<{
      points?: number;
      plus?: boolean;
      style?: StyleProp<ViewStyle>;
      textStyle?: StyleProp<TextStyle>;
    }>;
  }
}

export interface TermsOfUseRecord {
  id?: number;
  body?: string;
  major_version?: number;
  minor_version?: number;
  updated_at?: string;
}
