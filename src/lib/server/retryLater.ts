import { rememberAccount } from '../rememberAccount';
import { Trigger } from '../Trigger';

/** When it is worth asking again what no server has answered. */
export const retryEvents = ['App.resume', 'Connection.aquired'] as const;
export const halfAMinute = 30_000;
const timers = new Map<string, ReturnType<typeof setTimeout>>();
/** How often each was asked for again since the last of the chances. */
const tries = new Map<string, number>();
// Others listen to the same events under the name of what they ask for.
const listener = (key: string) => `askLater.${key}`;

interface Options {
  /** The first one. */
  pause?: number;
  /** It is the same for all accounts. Without this, another account ends it. */
  isForEverybody?: boolean;
}

/**
 * Asks once more: at the next return to the app, as soon as there is a connection, or after the pause,
 * whatever comes first. The pauses become longer, as a server in trouble needs its rest. What waits under
 * the same key already gives way.
 */
export function retryLater(
  key: string,
  ask: () => void,
  { pause = halfAMinute, isForEverybody = false }: Options = {},
) {
  cancelRetry(key);
  const isSameAccount = rememberAccount();
  const run = () => {
    cancelRetry(key);
    if (isForEverybody || isSameAccount()) ask();
  };
  const number = tries.get(key) ?? 0;
  const tryAgain = () => {
    tries.set(key, number + 1);
    run();
  };
  timers.set(key, setTimeout(tryAgain, Math.max(pause, number * halfAMinute)));
  Trigger.next(retryEvents, listener(key), run);
}

/** It is asked by now. */
export function cancelRetry(key: string) {
  clearTimeout(timers.get(key));
  timers.delete(key);
  Trigger.remove(retryEvents, listener(key));
}

Trigger.on(retryEvents, 'askLater', () => tries.clear(), undefined, false, true);
