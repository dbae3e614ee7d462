declare module '../lib/Lib' {
  interface Upcoming {
    /** Short videos that follow the member's first steps. */
    DozovErirManager: {
      /** Answers whether this member gets any. */
      init(): Promise<boolean>;
      /** Fetches the next video ahead, or the first one. */
      cacheNextSequence(isFirst?: boolean): void;
      /** Forgets the videos and which of them were shown. */
      deleteCache(): void;
    };
  }
}
