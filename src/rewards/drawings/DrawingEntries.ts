import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { toPoints } from '../../lib/records/points';
import { rememberAccount } from '../../lib/rememberAccount';
import { outbox } from '../../lib/server/outbox';
import type { EventProperties } from '../../lib/tracking/Event';

/** What a member has done, such as a survey or a fist bump. */
interface Done {
  name: string;
  properties?: EventProperties;
}

/** How often each drawing has counted it, by the drawing's id. */
type Counts = Record<string, number>;

interface Entry extends Done {
  before: Counts;
}

/** Each drawing counts it once. */
const entries = outbox<Entry, string>('entry to drawings', {
  send: async ({ name, properties }) => (await Lib.OmEvent.send(name, properties)) || undefined,
  async find({ name, before }) {
    const counts = await load(name);
    return (
      counts && Object.keys(before).filter((id) => toPoints(counts[id]) > toPoints(before[id]))
    );
  },
});

/** The last one on its way. */
let last: Promise<unknown> | undefined;

/** Before the first request one has to know the counts, or nobody could tell whether it has arrived. */
const events = outbox<Done>('event for drawings', {
  async send(event) {
    const isSameAccount = rememberAccount();
    // One after the other, or two would pass for the same.
    await last;
    const before = (await load(event.name)) ?? {};
    if (!isSameAccount()) return false;
    if (entries.has(({ name }) => name === event.name)) return undefined;
    last = entries.add({ ...event, before });
    return true;
  },
});

/** The entries to drawings that members get for what they do. */
export const DrawingEntries = {
  add(name: string, properties?: EventProperties) {
    events.add({ name, properties });
  },
};

/** Nothing when a server doesn't tell. */
async function load(event: string): Promise<Counts | undefined> {
  const kinds = ['hourly', 'specials'];
  const responses = await Promise.all(
    kinds.map((kind) => Lib.Remote.get<object>(`/contests/get_${kind}`)),
  );
  if (responses.some(({ failed }) => failed)) return undefined;
  const drawings = responses.flatMap(({ body }) => body).filter(isRecord);
  return Object.fromEntries(
    drawings
      .filter(({ entry_event_name }) => entry_event_name === event)
      .map(({ id, entry_count, entry_event_count, event_count }) => [
        id,
        toPoints(entry_count) * (toPoints(entry_event_count) || 1) + toPoints(event_count),
      ]),
  );
}
