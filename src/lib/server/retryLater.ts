import { rememberAccount } from '../rememberAccount';
import { Trigger } from '../Trigger';

/** Events after which it is worth repeating a failed request. */
export const retryEvents = ['App.resume', 'Connection.aquired'] as const;
export const halfAMinute = 30_000;

const timers = new Map<string, ReturnType<typeof setTimeout>>();
/** How often each key was retried after a pause, since the last of these events. */
const retryCounts = new Map<string, number>();
// Other services listen to the same events under the plain key.
const listenerKey = (key: string) => `retryLater.${key}`;

interface Options {
  /** The shortest pause before the retry, in milliseconds. */
  pause?: number;
  /** The request is the same for all accounts. Otherwise an account switch cancels the retry. */
  isForEverybody?: boolean;
}

/**
 * Repeats a failed request once: when the member returns to the app, when the connection is back, or after a
 * pause, whichever comes first. The pauses become longer with each failure. Each key has only one retry: a
 * new one replaces the one that is waiting.
 */
export function retryLater(
  key: string,
  request: () => void,
  { pause = halfAMinute, isForEverybody = false }: Options = {},
) {
  cancelRetry(key);
  const isSameAccount = rememberAccount();
  const retry = () => {
    cancelRetry(key);
    if (isForEverybody || isSameAccount()) request();
  };
  const count = retryCounts.get(key) ?? 0;
  const retryAfterPause = () => {
    retryCounts.set(key, count + 1);
    retry();
  };
  timers.set(key, setTimeout(retryAfterPause, Math.max(pause, count * halfAMinute)));
  Trigger.next(retryEvents, listenerKey(key), retry);
}

/** Call this when the request is sent for another reason. */
export function cancelRetry(key: string) {
  clearTimeout(timers.get(key));
  timers.delete(key);
  Trigger.remove(retryEvents, listenerKey(key));
}

Trigger.on(retryEvents, 'retryLater', () => retryCounts.clear(), undefined, false, true);
