import { useEffect, useState } from 'react';
import type { TriviaGameRecord } from './records';

/** Creates a game when the component mounts. `begin` creates another one. */
export function useGame(create: () => Promise<TriviaGameRecord | undefined>) {
  const [game, setGame] = useState<TriviaGameRecord>();
  const [hasFailed, setFailed] = useState(false);
  const begin = async () => {
    setGame(undefined);
    setFailed(false);
    const created = await create();
    setGame(created);
    setFailed(!created);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, because the game never changes
  useEffect(() => {
    begin();
  }, []);
  return { game, hasFailed, begin };
}
