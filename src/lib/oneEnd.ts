import type { OnError, OnReply } from './RestClient';
import type { Outcome } from './reply';

/**
 * The callbacks for a request to the main API that somebody waits for. Exactly one of two runs, once:
 * `onReply` with what the server sent, or `onNothing`. Before that `onError` may hear why it failed.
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
    (reply, outcome) => (reply instanceof Object ? onReply(reply, outcome) : endWithNothing()),
    (error) => {
      onError?.(error);
      // The main API's client gives no error when there was no answer: then nothing more will come.
      if (error === undefined) endWithNothing();
    },
  ];
}
