import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { rememberAccount } from '../../lib/rememberAccount';
import { outbox } from '../../lib/server/outbox';
import type { EventProperties } from '../../lib/tracking/Event';

/** An event that may count for drawings, such as a survey or a fist bump. */
interface Done {
  name: string;
  properties?: EventProperties;
}

/** How many events each drawing has counted, by its ID. */
type Counts = Record<string, number>;

interface Entry extends Done {
  before: Counts;
}

/** Events that are sent as soon as the earlier counts are known. Higher counts prove that one has arrived. */
const entries = outbox<Entry, string>('entry to drawings', {
  send: ({ name, properties }) => Lib.OmEvent.send(name, properties),
  async find({ name, before }) {
    const counts = await load(name);
    return (
      counts && Object.keys(before).filter((id) => toPoints(counts[id]) > toPoints(before[id]))
    );
  },
});

/** The request for the latest event. */
let last: Promise<unknown> | undefined;

/** New events. The app loads the counts before it sends one, to be able to tell later whether it arrived. */
const events = outbox<Done>('event for drawings', {
  async send(event) {
    const isSameAccount = rememberAccount();
    // Events are sent one after the other. Otherwise, a higher count could prove any of them.
    await last;
    const before = (await load(event.name)) ?? {};
    if (!isSameAccount()) return false;
    if (entries.has(({ name }) => name === event.name)) return 'unsent';
    last = entries.add({ ...event, before });
    return true;
  },
});

/** Sends the events that earn entries to drawings. */
export const DrawingEntries = {
  add(name: string, properties?: EventProperties) {
    events.add({ name, properties });
  },
};

/** Loads the counts of all drawings for an event. Returns undefined if a request failed. */
async function load(event: string): Promise<Counts | undefined> {
  const kinds = ['hourly', 'specials'] as const;
  const lists = await Promise.all(kinds.map((kind) => Lib.Contests.getContest(kind)));
  if (lists.includes(undefined)) return undefined;
  return Object.fromEntries(
    lists
      .flatMap((drawings) => drawings ?? [])
      .filter(({ entry_event_name }) => entry_event_name === event)
      .map(({ id, entry_count, entry_event_count, event_count }) => [
        id,
        toPoints(entry_count) * (toPoints(entry_event_count) || 1) + toPoints(event_count),
      ]),
  );
}
