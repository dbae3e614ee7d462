import type { ComponentType } from 'react';

declare module '../lib/Trigger' {
  interface Events {
    /** A message has come, over the realtime connection or as a notification. */
    'Message.onPushReceived': undefined;
  }
}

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
      /** Has a message sent to the member at that time. */
      schedule(message: { name: string; send_at: string }): void;
    };
    MessageDetail: ComponentType<{
      message: Record<string, unknown>;
      bonus?: object;
      inModal?: boolean;
    }>;
    /** Floats over a screen and opens the member's support tickets. */
    SupportButton: ComponentType<{ location: string }>;
    /** Short videos that follow the member's first steps. */
    DozovErirManager: {
      /** Answers whether this member gets any. */
      init(): Promise<boolean>;
      /** Fetches the next video ahead, or the first one. */
      cacheNextSequence(isFirst?: boolean): void;
      /** Forgets the videos and which of them were shown. */
      deleteCache(): void;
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

declare module '../lib/Trigger' {
  interface Events {
    'Pusher.new_installed_app': undefined;
    'Pusher.installed_app_confirmed': undefined;
    'Pusher.orbexa_bonuses_updated': undefined;
    'Pusher.orbexa_challenge_completed': undefined;
    'Pusher.onboarding_step_completed': undefined;
  }
}
