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
  }
}

declare module '../../lib/handles' {
  interface Handles {
    /** The onboarding that shows on the home screen, while it is there. */
    onboarding?: { complete(): void };
  }
}

export {};
