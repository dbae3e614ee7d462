declare module '../lib/Lib' {
  interface Upcoming {
    /** A wall of partner apps that pay without a daily limit. Its calls answer nothing when they fail. */
    Adjoe: {
      /** Starts the wall for the member; answers whether it runs. */
      start(): Promise<boolean>;
      /** Tells the partner the member's gender and birthday. */
      setProfile(): void;
      sendEvent(event: 'teaser_shown'): void;
      canShowOfferwall(): Promise<boolean | undefined>;
      /** The points that the member has earned there. */
      requestRewards(): Promise<OfferwallStatement | undefined>;
      showOfferwall(): void;
    };
    AdMediator: {
      /** Shows a video that pays; the callbacks tell how it ended. */
      show(
        placement: string,
        callbacks?: {
          /** The video was watched to its end. */
          onComplete?(): void;
          /** What it has paid, and which network showed it. */
          onReward?(points: number, details: { adNetwork?: string }): void;
          onDismiss?(): void;
          onError?(): void;
        },
      ): void;
    };
  }
}

export interface OfferwallStatement {
  reward?: number;
  available_for_payout?: number;
  already_spent?: number;
}
