declare module '../lib/Lib' {
  interface Upcoming {
    Recruit: {
      /** Whether a friend's invitation still waits for an answer. */
      shouldDisplayRecruitScreen(): boolean;
      init(): Promise<void>;
      setReferrer(referrerId: number): Promise<{ success?: boolean } | null>;
    };
    Message: {
      /** Without a good answer there is nothing. */
      index(page: number): Promise<{ viewed_at?: string | null }[] | null>;
      fireCTA(message: Record<string, unknown>): void;
    };
    Messaging: {
      init(): Promise<void>;
      onMessageReceived(message: unknown): Promise<void>;
    };
    Push: {
      eligibleToRequest: boolean;
      eligibleThisSession: boolean;
      checkIOSPushPermissions(): void;
    };
    Zendesk: {
      /** Opens the list of the member's support tickets. */
      startChat(tag?: string): void;
      showHelpCenter(id?: string): void;
    };
  }
}

export {};
