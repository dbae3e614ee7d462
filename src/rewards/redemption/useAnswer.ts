import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { usePolling } from '../../lib/server/usePolling';

/**
 * For a screen that can't go on without an answer: asks every 5 seconds and at each return to the app,
 * until there is one.
 */
export function useAnswer<Answer extends object>(
  ask: () => Promise<Answer | undefined>,
): Answer | undefined {
  const [answer, setAnswer] = useState<Answer>();
  const isWaiting = useIsFocused() && !answer;

  const askAgain = async () => {
    const found = await ask();
    // A later answer must not undo what the member has done since the first one.
    setAnswer((known) => known ?? found);
  };
  usePolling(isWaiting, askAgain);
  useTrigger('App.resume', () => isWaiting && askAgain(), { skipIfFired: true });

  return answer;
}
