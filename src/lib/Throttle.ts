import { Debug } from './Debug';
import { Store, type StoreKey } from './Store';
import { forgetOldDays } from './time/forgetOldDays';
import { TimeHelper, type TimeUnit } from './time/TimeHelper';

type Gate = number | boolean | null;

declare module './Store' {
  interface StoredValues {
    [lock: `lock:${string}`]: Gate;
  }
}

// Callers choose the keys, such as "message/12/reward". Each value is a count, a flag or a time.
const gate = (key: string) => key as StoreKey & `lock:${string}`;
const isGate = (value: unknown) => ['number', 'boolean'].includes(typeof value);
const value = (key: string) => Store.get(gate(key), isGate) || 0;
const read = (key: string) => Number(value(key));
const write = (key: string, value: Gate) => Store.set(gate(key), value);

/** Limits that survive restarts: only once, once a day, a number of times, or not before a certain time. */
export const Throttle = {
  store: Store,

  once<Result>(key: string, action?: () => Result, otherwise?: () => void): false | undefined {
    if (value(key)) {
      otherwise?.();
      return false;
    }
    write(key, true);
    action?.();
  },

  within_limit(key: string, limit: number) {
    if (read(key) >= limit) return false;
    write(key, read(key) + 1);
    return true;
  },

  incr(key: string) {
    write(key, read(key) + 1);
    return read(key);
  },

  val: value,
  rm: (key: string) => Store.rm(gate(key)),

  daily_key: (key: string, day = TimeHelper.str_date()) => `${key}-${day}`,

  daily<Result>(key: string, action?: () => Result, otherwise?: () => Result, force = false) {
    const open = force || Throttle.within_limit(Throttle.daily_key(key), 1);
    return open ? action?.() : otherwise?.();
  },

  below_daily_limit: (key: string, limit: number) => read(Throttle.daily_key(key)) < limit,
  incr_today: (key: string) => Throttle.incr(Throttle.daily_key(key)),
  rm_today: (key: string) => Throttle.rm(Throttle.daily_key(key)),

  lock(key: string, amount: number, unit: TimeUnit) {
    Debug.log('helpers:throttle', 'lock', key, amount, unit);
    write(`lock:${key}`, TimeHelper.after(amount, unit).getTime());
  },
  locked: (key: string) => read(`lock:${key}`) > Date.now(),
};

// Flags of `once` are kept, even if their key ends like a day.
forgetOldDays(/-(?<year>\d{4})-(?<month>\d\d)-(?<day>\d\d)$/, (value) => typeof value === 'number');
