import { TimeHelper } from '../time/TimeHelper';
import { clockError } from './serverClock';

/** When a request was made and accepted, by the server's clock. */
interface SentRequest {
  since: number;
  /** Undefined while it is unknown whether the server accepted the request. */
  doneAt?: number;
}

/** When a record was created. */
interface Period {
  from: number;
  to: number;
}

/**
 * Returns whether one of the records on a server comes from this request.
 *
 * Records of equal requests differ only in their times. So each record is assigned to one request, beginning
 * with the request that was accepted first. Here the record belongs to request 1, so request 2 has none:
 *
 *   request 1: 10 points, made 9:00, accepted 9:01
 *   request 2: 10 points, made 9:01, response lost
 *   record:    10 points, created 9:01
 */
export function hasRecord(
  request: SentRequest,
  acceptedEqualRequests: readonly SentRequest[],
  recordTimes: readonly (string | undefined)[],
): boolean {
  const records = recordTimes.map(periodOf).sort((a, b) => a.from - b.from);
  const accepted = [...acceptedEqualRequests].sort((a, b) => Number(a.doneAt) - Number(b.doneAt));
  for (const other of accepted) takeRecord(records, other);
  return takeRecord(records, request);
}

/** Some records name only the day on which they were created. */
function periodOf(time = ''): Period {
  const moment = Date.parse(time);
  if (time.includes('T')) return { from: moment, to: moment };
  const day = TimeHelper.dayOf(time);
  return { from: day.getTime(), to: TimeHelper.beginning_of_tomorrow(day).getTime() };
}

/** Removes the first record that may come from the request from the list. Returns whether there was one. */
function takeRecord(records: Period[], request: SentRequest): boolean {
  const { since, doneAt = Number.POSITIVE_INFINITY } = request;
  const index = records.findIndex(
    ({ from, to }) => to >= since - clockError && from <= doneAt + clockError,
  );
  if (index >= 0) records.splice(index, 1);
  return index >= 0;
}
