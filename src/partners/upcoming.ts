import type { ComponentType } from 'react';

declare module '../lib/Lib' {
  interface Upcoming {
    /** One button for each partner with surveys. */
    TakeSurveyTile: ComponentType<{
      /** Tells the tiles of different screens apart. */
      triggerKey: string;
      /** The points are the most that one can get. */
      max?: boolean;
      theme?: string;
      buttonType?: string;
    }>;
  }
}
