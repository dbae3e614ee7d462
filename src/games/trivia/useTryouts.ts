import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'trivia tryouts': boolean;
  }
}

/** Whether the member may review the questions of others. It is checked each time a screen mounts. */
export function useTryouts(enabled = true): boolean {
  useServerData(['trivia tryouts'], Lib.Trivia.has_unlocked_trivia_tryouts, { enabled });
  return Lib.Trivia.tryoutsUnlocked();
}
