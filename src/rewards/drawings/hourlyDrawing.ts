import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { serverData, useServerData } from '../../lib/server/useServerData';
import { type EventName, Trigger } from '../../lib/Trigger';
import type { ContestOccurrence } from '../Contests';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    /** One, or none. */
    'hourly drawing': ContestOccurrence[];
  }
}

const key = ['hourly drawing'] as const;

/** The drawing of this hour. What the member does for the next entry counts at once. */
export const useHourlyDrawing = () => useServerData(key, load);

/** For when the server has something new. */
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
  // By then the server has made an entry of them.
  setTimeout(renewHourlyDrawing, 5000);
}
