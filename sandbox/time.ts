const POINT_OF_TIME = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d+)?(Z|[+-]\d\d:\d\d)$/;

/** Moves all times in a record, at any depth. Plain dates, such as a birthday, stay. */
export function moveTimes(value: object, milliseconds: number, format = utcTime): void {
  for (const [key, inner] of Object.entries(value)) {
    if (typeof inner === 'string' && POINT_OF_TIME.test(inner)) {
      (value as Record<string, unknown>)[key] = format(Date.parse(inner) + milliseconds);
    } else if (typeof inner === 'object' && inner !== null) {
      moveTimes(inner, milliseconds, format);
    }
  }
}

const utcTime = (time: number) => new Date(time).toISOString();

const pacificClock = new Intl.DateTimeFormat('sv', {
  timeZone: 'America/Los_Angeles',
  dateStyle: 'short',
  timeStyle: 'medium',
});

/** 2026-03-01T04:05:06.000-08:00, as the servers send times. */
export function pacificTime(time: number): string {
  const shown = `${pacificClock.format(time).replace(' ', 'T')}${utcTime(time).slice(19, 23)}`;
  const hoursBehind = (time - Date.parse(`${shown}Z`)) / HOUR;
  return `${shown}-0${hoursBehind}:00`;
}

export const isPast = (time: string) => Date.parse(time) <= Date.now();

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
