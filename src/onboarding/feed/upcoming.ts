declare module '../../lib/Trigger' {
  interface Events {
    'Onboarding.loaded': undefined;
  }
}

declare module '../../lib/handles' {
  interface Handles {
    /** The onboarding that shows on the home screen, while it is there. */
    onboarding?: { complete(): void };
  }
}

export {};
