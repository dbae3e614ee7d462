import { Lib } from '../lib/Lib';
import type { EventProperties } from '../lib/tracking/Event';
import { Util } from '../lib/Util';

/** Tracks an event with its names in snake case, and without null values and empty lists or records. */
export function trackFilled(
  name: string,
  properties: object,
  rename: (key: string) => string = (key) => key,
) {
  const filled = Object.entries(properties).filter(
    ([key, value]) => key !== 'event' && value != null && !isEmptyRecord(value),
  );
  const event: EventProperties = Object.fromEntries(
    filled.map(([key, value]) => [rename(Util.toSnakeCase(key)), value]),
  );
  Lib.Event.track(Util.toSnakeCase(name), event);
}

const isEmptyRecord = (value: unknown) =>
  typeof value === 'object' && value !== null && !Object.keys(value).length;
