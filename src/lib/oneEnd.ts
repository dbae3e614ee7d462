import type { OnError, OnReply } from './RestClient';
import type { Outcome } from './reply';

/**
 * The callbacks for a request that somebody waits for. Exactly one of two runs, once: `onReply` with
 * what the server sent, or `onNothing`. Before that `onError` may hear why the request failed.
 */
export function oneEnd<Reply extends object>(
  onReply: (reply: Reply, outcome: Outcome) => void,
  onNothing?: () => void,
  onError?: (error: unknown) => void,
): [OnReply<Reply>, OnError] {
  let ended = false;
  const endWithNothing = () => {
    if (ended) return;
    ended = true;
    onNothing?.();
  };
  return [
    (reply, outcome) => (reply ? onReply(reply, outcome) : endWithNothing()),
    (error) => {
      onError?.(error);
      // Without text or a parse error there was no answer, so nothing more will come.
      if (error === undefined) endWithNothing();
    },
  ];
}
