import { Lib } from './Lib';
import { Trigger } from './Trigger';

/** When it is worth asking again what no server has answered. */
export const chances = ['App.resume', 'Connection.aquired'] as const;
const halfAMinute = 30_000;
const timers = new Map<string, ReturnType<typeof setTimeout>>();

/**
 * Asks once more: at the next return to the app, as soon as there is a connection, or after the pause,
 * whatever comes first. What waits under the same key already gives way, and another account ends it.
 */
export function askLater(key: string, ask: () => void, pause = halfAMinute) {
  const account = Lib.Member.current.id;
  const run = () => {
    neverMind(key);
    if (Lib.Member.current.id === account) ask();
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
