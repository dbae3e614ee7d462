const POINT_OF_TIME = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d/;

/** Moves every point of time in a record, however deep it lies. Mere days, as a birthday, stay. */
export function moveTimes(value: object, milliseconds: number): void {
  for (const [key, inner] of Object.entries(value)) {
    if (typeof inner === 'string' && POINT_OF_TIME.test(inner)) {
      const moved = new Date(Date.parse(inner) + milliseconds).toISOString();
      (value as Record<string, unknown>)[key] = moved;
    } else if (typeof inner === 'object' && inner !== null) {
      moveTimes(inner, milliseconds);
    }
  }
}

export const isPast = (time: string) => Date.parse(time) <= Date.now();

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
