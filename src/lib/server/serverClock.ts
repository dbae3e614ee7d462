import { Store } from '../Store';

declare module '../Store' {
  interface StoredValues {
    /** How far the clock of our servers is ahead of the phone's, in milliseconds. */
    'serverClock.ahead': number;
  }
}

let ahead = Store.get('serverClock.ahead', 0);
const waiting: ((off: number) => void)[] = [];

/** The time by the clock of our servers, in milliseconds: a phone may be set to any time. */
export const serverNow = () => Date.now() + ahead;
/** So far it may still be off. */
export const clockError = 5_000;

/**
 * How far it was off until the next answer, in milliseconds: while the app was away, the phone's clock may
 * have been set anew.
 */
export const nextCorrection = () => new Promise<number>((resolve) => waiting.push(resolve));

/**
 * Learns from an answer of ours when it was sent. That lay between the request and now, so a phone whose
 * clock is right stays right, however late the answer is.
 */
export function learnTime(date: string | undefined, askedAt: number): void {
  // It comes in whole seconds.
  const sentAt = Date.parse(date ?? '');
  if (Number.isNaN(sentAt)) return;
  const least = sentAt - Date.now();
  const most = sentAt + 999 - askedAt;
  const learned = Math.min(Math.max(ahead, least), most);
  for (const tell of waiting.splice(0)) tell(learned - ahead);
  if (learned === ahead) return;
  ahead = learned;
  Store.set('serverClock.ahead', ahead);
}
