import { serverNow } from '../../lib/server/serverClock';

const anHour = 3_600_000;

/** Returns the beginning and end of the battle hour that contains a time. In India, it begins at half past. */
export function battleHour(time = serverNow()) {
  const begins = Math.floor(time / anHour) * anHour;
  return { begins: new Date(begins), ends: new Date(begins + anHour) };
}

/** When a battle begins that the server lists under "2026-07-25" and 14, which is Pacific time. */
export function beginningOf(date: string, hour: number): Date | undefined {
  const name = `${hour % 12 || 12}${hour < 12 ? 'am' : 'pm'}`;
  return hoursBehindUtc
    .map((behind) => new Date(Date.parse(date) + (hour + behind) * anHour))
    .find((time) => hourInSeries(time) === name);
}

/** Pacific time in summer and in winter. */
const hoursBehindUtc = [7, 8];

/** Returns the name of an hour in the `hours` of a series, such as "9am" or "12pm". */
export const hourInSeries = (begins: Date) =>
  pacificClock.format(begins).replace(/\s/, '').toLowerCase();

const pacificClock = new Intl.DateTimeFormat('en-US', {
  hour: 'numeric',
  timeZone: 'America/Los_Angeles',
});
