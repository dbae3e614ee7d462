import { Lib } from '../lib/Lib';
import type { ChallengeGroup } from '../lib/records/offerRecords';
import { useServerData } from '../lib/server/useServerData';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'group of the day': ChallengeGroup;
  }
}

/** Loads the member's group of activities into the application state, from which the tiles read it. */
export const useGroupOfDay = () =>
  useServerData(['group of the day'], () => Lib.Orbexa.Challenge.offerChallenges(), {
    refreshOn: ['Pusher.orbexa_challenge_completed'],
  });
