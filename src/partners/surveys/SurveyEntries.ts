import type { EventProperties } from '../../lib/Event';
import { owed } from '../../lib/errands';
import { isRecord } from '../../lib/isRecord';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/points';

/** How often each drawing has counted what the member does for it, by its id. */
type Counts = Record<string, number>;

interface Entry {
  properties?: EventProperties;
  before: Counts;
}

/** Each finished survey is an entry to a drawing, which counts it once. */
const entries = owed<Entry, string>('entry by a survey', {
  send: async ({ properties }) =>
    (await Lib.OmEvent.send('survey_complete', properties)) || undefined,
  async find({ before }) {
    const counts = await load();
    return (
      counts && Object.keys(before).filter((id) => toPoints(counts[id]) > toPoints(before[id]))
    );
  },
});

/** Before the first request one has to know the counts, or nobody could tell whether it has arrived. */
const surveys = owed<EventProperties | undefined>('finished survey', {
  async send(properties) {
    const before = (await load()) ?? {};
    // One after the other, or two would pass for the same.
    if (entries.isOwed(() => true)) return undefined;
    entries.owe({ properties, before });
    return true;
  },
});

/** The entries to drawings that finished surveys bring. */
export const SurveyEntries = {
  add(properties?: EventProperties) {
    surveys.owe(properties);
  },
};

/** Nothing when a server doesn't tell. */
async function load(): Promise<Counts | undefined> {
  const kinds = ['hourly', 'specials'];
  const answers = await Promise.all(
    kinds.map((kind) => Lib.Remote.get<object>(`/contests/get_${kind}`)),
  );
  if (answers.some(({ failed }) => failed)) return undefined;
  const drawings = answers.flatMap(({ reply }) => reply).filter(isRecord);
  return Object.fromEntries(
    drawings
      .filter(({ entry_event_name }) => entry_event_name === 'survey_complete')
      .map(({ id, entry_count, entry_event_count, event_count }) => [
        id,
        toPoints(entry_count) * (toPoints(entry_event_count) || 1) + toPoints(event_count),
      ]),
  );
}
