import type { ComponentType } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { PrizeRecord } from './records';

declare module '../lib/Lib' {
  interface Upcoming {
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
