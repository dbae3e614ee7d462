import { Lib } from './Lib';
import { Trigger } from './Trigger';

/** When it is worth asking again what no server has answered. */
export const chances = ['App.resume', 'Connection.aquired'] as const;
export const halfAMinute = 30_000;
const timers = new Map<string, ReturnType<typeof setTimeout>>();

interface Options {
  pause?: number;
  /** It is the same for all accounts. Without this, another account ends it. */
  isForEverybody?: boolean;
}

/**
 * Asks once more: at the next return to the app, as soon as there is a connection, or after the pause,
 * whatever comes first. What waits under the same key already gives way.
 */
export function askLater(
  key: string,
  ask: () => void,
  { pause = halfAMinute, isForEverybody = false }: Options = {},
) {
  const account = Lib.Member.current.id;
  const run = () => {
    neverMind(key);
    if (isForEverybody || Lib.Member.current.id === account) ask();
  };
  clearTimeout(timers.get(key));
  timers.set(key, setTimeout(run, pause));
  Trigger.next(chances, key, run);
}

/** It is asked by now. */
export function neverMind(key: string) {
  clearTimeout(timers.get(key));
  timers.delete(key);
  Trigger.remove(chances, key);
}
