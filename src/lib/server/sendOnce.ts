import { onAccountSwitch } from '../onAccountSwitch';
import { wait } from '../time/wait';
import { serverWorkTime } from './request';
import { isOutcomeUnknown, type ServerResponse } from './response';
import { clockError, nextCorrection, serverNow } from './serverClock';

/** Looks for what a deed has left on the server: null when it has not arrived, nothing when one can't look. */
type Find<Reply> = () => Promise<Reply | null | undefined>;

/** What is being sent, or looked up. */
const underWay = new Map<unknown, Promise<unknown>>();

/** How to look for the deeds of which nobody knows whether they have arrived. */
const unclear = new Map<unknown, Find<unknown>>();

/**
 * What a member does, such as an order, is sent once and never repeated by itself. When its answer is lost,
 * what is found takes its place, and when one can't look, the answer is nothing. It may still arrive later:
 * as soon as the member tries the same again, known by its key, the app looks before it sends. `send` may
 * find that it can't be sent now: then the answer is null. Who presses again meanwhile gets the same answer.
 */
export function sendOnce<Reply>(
  key: unknown,
  send: () => Promise<ServerResponse<Reply> | null>,
  find: Find<Reply>,
): Promise<ServerResponse<Reply> | null | undefined> {
  const same = underWay.get(key) as ReturnType<typeof act<Reply>> | undefined;
  if (same) return same;
  const acting = act(key, send, find).finally(() => {
    if (underWay.get(key) === acting) underWay.delete(key);
  });
  underWay.set(key, acting);
  return acting;
}

async function act<Reply>(
  key: unknown,
  send: () => Promise<ServerResponse<Reply> | null>,
  find: Find<Reply>,
): Promise<ServerResponse<Reply> | null | undefined> {
  const findLast = unclear.get(key) as Find<Reply> | undefined;
  const last = findLast ? await findLast() : null;
  if (last !== null) return answerOf(key, last);

  unclear.delete(key);
  const response = await send();
  if (!response || !isOutcomeUnknown(response)) return response;
  unclear.set(key, find);
  let found: Reply | null | undefined;
  for (const pause of [1_000, serverWorkTime - 1_000]) {
    await wait(pause);
    found = await find();
    if (found) break;
  }
  return found === null ? response : answerOf(key, found);
}

function answerOf<Reply>(
  key: unknown,
  found: Reply | undefined,
): ServerResponse<Reply> | undefined {
  if (!found) return undefined;
  unclear.delete(key);
  return { body: found, failed: false, status: 200 };
}

/** Tells which times on the server are from now on. */
export function fromNowOn() {
  let since = serverNow() - clockError;
  nextCorrection().then((off) => {
    since += off;
  });
  return (time?: string) => Date.parse(time ?? '') >= since;
}

onAccountSwitch('deeds', () => {
  underWay.clear();
  unclear.clear();
});
