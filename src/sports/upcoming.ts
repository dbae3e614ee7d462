import type { ComponentType } from 'react';

declare module '../lib/Lib' {
  interface Upcoming {
    /** A team's picture in a circle, else its first letter. */
    TeamIcon: ComponentType<{ team: object; size?: number }>;
    Subscription: {
      /** The teams that the member follows. */
      getTeamSubscriptions(): TeamSubscription[];
    };
  }
}

export interface TeamSubscription {
  id?: number;
  key?: string;
  program_id?: number;
  fullname?: string;
}
