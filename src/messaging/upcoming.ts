import type { ComponentType } from 'react';

declare module '../lib/Lib' {
  interface Upcoming {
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
    Zendesk: {
      /** Opens the list of the member's support tickets. */
      startChat(tag?: string): void;
      showHelpCenter(id?: string): void;
      /** The help desk has answered a ticket. */
      refreshRequest(ticketId: string): void;
      setNotificationToken(token: string): void;
    };
  }
}
