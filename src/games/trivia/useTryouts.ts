import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'trivia tryouts': boolean;
  }
}

/** Whether the member may review the questions of others. Each opening of a screen asks again. */
export function useTryouts(enabled = true): boolean {
  useServerData(['trivia tryouts'], Lib.Trivia.has_unlocked_trivia_tryouts, { enabled });
  return Lib.Trivia.tryoutsUnlocked();
}
