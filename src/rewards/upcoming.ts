import type { ComponentType } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

declare module '../lib/Lib' {
  interface Upcoming {
    /** A gold pill: "+1,500". */
    PointsBubble: ComponentType<{
      points?: number;
      plus?: boolean;
      style?: StyleProp<ViewStyle>;
      textStyle?: StyleProp<TextStyle>;
    }>;
  }
}
