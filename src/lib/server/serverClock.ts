import { Store } from '../Store';

declare module '../Store' {
  interface StoredValues {
    /** How far the clock of our servers is ahead of the phone's, in milliseconds. */
    'serverClock.ahead': number;
  }
}

let ahead = Store.get('serverClock.ahead', 0);
const correctionListeners: ((correction: number) => void)[] = [];

/** Returns the time by the clock of our servers, in milliseconds. The phone's clock may be wrong. */
export const serverNow = () => Date.now() + ahead;
/** Returns a time of our servers as the phone's clock shows it, for countdowns. */
export const phoneTime = (time: Date) => new Date(time.getTime() - ahead);
/** The largest error of `serverNow`, in milliseconds. */
export const clockError = 5_000;

/**
 * Waits for the next response, and resolves to the milliseconds by which it corrects `serverNow`. The phone's
 * clock may have been changed since the last response, so an earlier time may need this correction.
 */
export const nextCorrection = () =>
  new Promise<number>((resolve) => correctionListeners.push(resolve));

/**
 * Adjusts `serverNow` to the `Date` header of a response. The server wrote it at some time between the request
 * and now, so nothing changes as long as `serverNow` fits into this period.
 */
export function adjustClock(dateHeader: string | undefined, requestedAt: number): void {
  const sentAt = Date.parse(dateHeader ?? '');
  if (Number.isNaN(sentAt)) return;
  const least = sentAt - Date.now();
  // The header has no milliseconds.
  const most = sentAt + 999 - requestedAt;
  const adjusted = Math.min(Math.max(ahead, least), most);
  for (const tell of correctionListeners.splice(0)) tell(adjusted - ahead);
  if (adjusted === ahead) return;
  ahead = adjusted;
  Store.set('serverClock.ahead', ahead);
}
