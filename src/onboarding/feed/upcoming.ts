declare module '../../lib/Lib' {
  interface Upcoming {
    /** Tracks of steps that lead members through the app, such as "Training Camp". */
    Guide: {
      /** How much of "Training Camp" is done, in percent. */
      completedPercentage(): number;
      removeStep(track: string, title: string): void;
    };
  }
}

declare module '../../lib/Trigger' {
  interface Events {
    'Onboarding.loaded': undefined;
    /** The home of members who take their first steps shows again. */
    onboarding_feed_focused: undefined;
    /** The member goes on without a gift card. */
    skipped_initial_redemption: undefined;
  }
}

export {};
