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
    AdMediator: {
      /** Shows a video that pays; the callbacks tell how it ended. */
      show(
        placement: string,
        callbacks?: { onReward?(): void; onDismiss?(): void; onError?(): void },
      ): void;
    };
    /** Asks for ad tracking where offers can't show without it. */
    AdIdAd: ComponentType<{ width?: number; height?: number }>;
    /** Tells step by step how to allow ad tracking. */
    TurnOnAdTracking: ComponentType;
    Survey: {
      /** The partners that have surveys for the member: a name to show and the partner's key. */
      supportedSurveys(): Promise<{ name: string; value: string }[]>;
      init(name: string): void;
      /** Opens a partner's surveys. */
      show(value: string): void;
    };
  }
}

declare module '../lib/Trigger' {
  interface Events {
    'Survey.dismissed': undefined;
  }
}
