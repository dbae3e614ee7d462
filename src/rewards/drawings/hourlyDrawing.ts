import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { serverData, useServerData } from '../../lib/server/useServerData';
import { type EventName, Trigger } from '../../lib/Trigger';
import type { ContestOccurrence } from '../Contests';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    /** A list with the drawing of this hour, or an empty one. */
    'hourly drawing': ContestOccurrence[];
  }
}

const key = ['hourly drawing'] as const;

/** Loads the drawing of this hour. Events that count towards the next entry show at once. */
export const useHourlyDrawing = () =>
  // Right after an event, the server's count would still be lower.
  useServerData(key, load, { refreshOnReturn: false });

/** Loads the drawing again. */
export const renewHourlyDrawing = () => serverData.invalidateQueries({ queryKey: key });

async function load() {
  const drawings = await Lib.Contests.getContest('hourly');
  if (drawings?.[0]) countOn(drawings[0].entry_event_name as EventName);
  return drawings;
}

let counted: EventName | undefined;

function countOn(event: EventName) {
  if (event === counted) return;
  if (counted) Trigger.remove(counted, 'hourlyDrawing');
  counted = event;
  Trigger.on(event, 'hourlyDrawing', count, undefined, false, true);
}

function count() {
  const [drawing] = serverData.getQueryData<ContestOccurrence[]>(key) ?? [];
  if (!drawing) return;
  const event_count = toPoints(drawing.event_count) + 1;
  serverData.setQueryData(key, [{ ...drawing, event_count }]);
  if (event_count < toPoints(drawing.entry_event_count)) return;
  // The server needs some time to count the entry.
  setTimeout(renewHourlyDrawing, 5000);
}
