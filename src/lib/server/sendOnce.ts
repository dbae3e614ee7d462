import { onAccountSwitch } from '../onAccountSwitch';
import { rememberAccount } from '../rememberAccount';
import { wait } from '../time/wait';
import { serverWorkTime } from './request';
import { isOutcomeUnknown, type ServerResponse } from './response';
import { clockError, nextCorrection, serverNow } from './serverClock';

/** Looks up what a request has created: null when there is nothing, undefined when the look-up fails. */
type LookUp<Body> = () => Promise<Body | null | undefined>;

type Result<Body> = ServerResponse<Body> | null | undefined;

export interface LostResponse<Body = unknown> {
  lookUp: LookUp<Body>;
  /** Until then, the server may still carry out the request. */
  mayArriveUntil: number;
}

const lookUpPause = 5_000;
/** After this time, members who do the same again want it once more, such as a second gift card. */
const retryTime = 60 * 60_000;

/** The requests that are being sent or looked up, by their key. */
const pending = new Map<unknown, Promise<Result<unknown>>>();
/** The requests that may or may not have reached the server, by their key. */
const lostResponses = new Map<unknown, LostResponse>();

/**
 * Sends what must not happen twice, such as an order. It is never repeated by itself. When the response is
 * lost, the app looks up whether the server carried out the request:
 *
 * - What it finds is returned as the response.
 * - When it finds nothing, the failed response is returned. The request may still arrive, so if the member
 *   tries the same again (known by its `key`), the app keeps looking for a minute before it sends.
 * - When the look-up fails too, the result is undefined.
 *
 * `send` may return null when there is nothing to send any more; then the result is null. A second press
 * during all this gets the result of the first. `lastRun` is a request whose response was lost because the app
 * was closed.
 */
export function sendOnce<Body>(
  key: unknown,
  send: () => Promise<ServerResponse<Body> | null>,
  lookUp: LookUp<Body>,
  lastRun?: LostResponse<Body>,
): Promise<Result<Body>> {
  const same = pending.get(key) as Promise<Result<Body>> | undefined;
  if (same) return same;
  const sending = lookUpAndSend(key, send, lookUp, lastRun).finally(() => {
    if (pending.get(key) === sending) pending.delete(key);
  });
  pending.set(key, sending);
  return sending;
}

async function lookUpAndSend<Body>(
  key: unknown,
  send: () => Promise<ServerResponse<Body> | null>,
  lookUp: LookUp<Body>,
  lastRun?: LostResponse<Body>,
): Promise<Result<Body>> {
  const isSameAccount = rememberAccount();
  const earlier = lostResponses.get(key) ?? lastRun;
  const isRetry = earlier && serverNow() < earlier.mayArriveUntil + retryTime;
  const arrived = isRetry ? await waitForArrival(earlier) : null;
  if (arrived !== null) return toResponse(key, arrived as Body | undefined);
  if (!isSameAccount()) return null;

  lostResponses.delete(key);
  const response = await send();
  if (!response || !isOutcomeUnknown(response) || !isSameAccount()) return response;
  // With a status of 500, the server itself has stopped. With others, a proxy has stopped waiting for it.
  const isStillWorking = !response.status || response.status > 500;
  const mayArriveUntil = serverNow() + (isStillWorking ? serverWorkTime : 0);
  lostResponses.set(key, { lookUp, mayArriveUntil });
  let found: Body | null | undefined;
  for (const pause of [1_000, 9_000]) {
    await wait(pause);
    found = await lookUp();
    if (found) break;
  }
  return found === null ? response : toResponse(key, found);
}

async function waitForArrival({ lookUp, mayArriveUntil }: LostResponse) {
  let found = await lookUp();
  while (found === null && serverNow() < mayArriveUntil) {
    await wait(lookUpPause);
    found = await lookUp();
  }
  return found;
}

function toResponse<Body>(key: unknown, found?: Body): ServerResponse<Body> | undefined {
  if (!found) return undefined;
  lostResponses.delete(key);
  return { body: found, failed: false, status: 200 };
}

/** Returns a function that tells whether a time from a server is later than this call. */
export function fromNowOn() {
  let since = serverNow() - clockError;
  nextCorrection().then((correction) => {
    since += correction;
  });
  return (time?: string) => Date.parse(time ?? '') >= since;
}

onAccountSwitch('sendOnce', () => {
  pending.clear();
  lostResponses.clear();
});
