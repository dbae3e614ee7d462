import { onAccountSwitch } from '../onAccountSwitch';
import { report } from '../report';
import { Store } from '../Store';
import { Trigger } from '../Trigger';
import { wait } from '../time/wait';
import { withTimeout } from '../time/withTimeout';
import { hasRecord } from './hasRecord';
import { serverWorkTime } from './request';
import { isOutcomeUnknown, type ServerResponse } from './response';
import { halfAMinute, retryLater } from './retryLater';
import { nextCorrection, serverNow } from './serverClock';

declare module '../Store' {
  interface StoredValues {
    /** The only personal data in these entries is the first name that a friend may see. */
    outbox: readonly Entry[];
  }
}

/**
 * Whether the server accepted a request. Undefined if this is unknown: then it is looked up before the retry.
 * "unsent" if the request was certainly not carried out: then it is just sent again.
 */
export type Outcome = boolean | 'unsent' | undefined;

/** The outcome of a request that the server has neither accepted nor refused. */
export const openOutcome = (response: ServerResponse): Outcome =>
  isOutcomeUnknown(response) ? undefined : 'unsent';

/** How one kind of request is sent and looked up. A record is what such a request creates on the server. */
interface Kind<Content, ServerRecord> {
  send(content: Content, isRetry: boolean): Promise<Outcome>;
  /**
   * Looks up all records that may come from this request, before it is retried. Undefined when the look-up
   * fails. Leave this out where sending twice does no harm.
   */
  find?(content: Content): Promise<readonly ServerRecord[] | undefined>;
  /** When a record was created. Without this, any record shows that the request has arrived. */
  createdAt?(record: ServerRecord): string | undefined;
  /** Runs when the look-up shows that the request has arrived. */
  onFound?(content: Content): void;
  /** Whether a newer entry takes the place of an older one that is still pending. */
  replaces?(newer: Content, older: Content): boolean;
}

/** All times are by the server's clock. */
interface Entry {
  kind: string;
  /** The content of the request. */
  what: unknown;
  /** When the entry was added. */
  since: number;
  /**
   * Until then, the server may still be working on the last request. Undefined as long as no request can have
   * been carried out.
   */
  busyUntil?: number;
  /** When the server accepted the request. Undefined while the entry is pending. */
  doneAt?: number;
}

const anHour = 60 * 60_000;
const aDay = 24 * anHour;
/** Pending entries are deleted after 30 days, because the histories on the servers don't reach back further. */
const lifetime = 30 * aDay;
/** The time after which most servers are done. Requests are not looked up earlier. */
const usualWorkTime = 10_000;
/** The longest time that an account switch waits for pending entries. */
const switchTimeout = 15_000;

const kinds = new Map<string, Kind<unknown, unknown>>();
/** The entries that are being sent or looked up. */
const inProgress = new Map<Entry, Promise<unknown>>();

/**
 * Requests that must not get lost, such as points that a member has earned. Each is stored before it is
 * sent, and retried until a server accepts or refuses it, also by the next run of the app. When a response
 * was lost, the app first looks up whether the request has arrived, so that nothing is paid twice.
 *
 * Services that declare a kind belong to the `listeners`, so that it is known from the start.
 */
export function outbox<Content, ServerRecord = unknown>(
  name: string,
  kind: Kind<Content, ServerRecord>,
) {
  kinds.set(name, kind as Kind<unknown, unknown>);
  const contentOf = (entry: Entry) => entry.what as Content;
  const pending = () => allPending().filter((entry) => entry.kind === name);
  const contents = (): Content[] => pending().map(contentOf);
  return {
    /** Returns whether the server accepted the request; undefined if it has to be retried. */
    add(content: Content): Promise<boolean | undefined> {
      const entry = newEntry(name, content);
      const replaced = pending().filter((older) => kind.replaces?.(content, contentOf(older)));
      save([...all().filter((older) => !replaced.includes(older)), entry]);
      correctTime(entry);
      return track(entry, async () => {
        // An older request that arrives after the newer one would undo it.
        const olderRequests = replaced.map((older) => inProgress.get(older));
        if (olderRequests.length) await Promise.allSettled(olderRequests);
        return isPending(entry) ? send(entry, false) : undefined;
      });
    },

    /** The contents of the pending entries, oldest first. */
    pending: contents,
    has: (matches: (content: Content) => boolean): boolean => contents().some(matches),
  };
}

/** Retries all pending entries. */
export const flushOutbox = (): Promise<void> => retryAll(false);

/** Call this before the member signs out or joins two accounts: pending entries are deleted with the account. */
export async function flushBeforeAccountSwitch(): Promise<void> {
  const flushing = Promise.allSettled(inProgress.values()).then(() => retryAll(true));
  await withTimeout(flushing, switchTimeout);
}

const all = () => Store.get('outbox', []);
const allPending = () => all().filter(({ doneAt }) => doneAt === undefined);
const save = (entries: readonly Entry[]) => Store.set('outbox', entries.filter(isNeeded));
/** False for entries that were replaced, or deleted with their account. */
const isPending = (entry: Entry) => allPending().includes(entry);

const newEntry = (kind: string, what: unknown): Entry => ({ kind, what, since: serverNow() });

/** Corrects the time of a new entry. With a wrong time, its record on the server could seem to be older. */
async function correctTime(entry: Entry) {
  entry.since += await nextCorrection();
  save(all());
}

function track<Result>(entry: Entry, action: () => Promise<Result>): Promise<Result> {
  const running = action().finally(() => inProgress.delete(entry));
  inProgress.set(entry, running);
  return running;
}

async function send(entry: Entry, isRetry: boolean) {
  const busyBefore = entry.busyUntil;
  // The app may be closed before the response comes.
  entry.busyUntil = serverNow() + serverWorkTime;
  save(all());
  const outcome = await kinds.get(entry.kind)?.send(entry.what, isRetry);
  if (outcome === undefined || outcome === 'unsent') {
    entry.busyUntil = outcome === 'unsent' ? busyBefore : serverNow() + serverWorkTime;
    save(all());
    retryAllLater();
    return undefined;
  }
  if (outcome) finish(entry);
  else remove(entry);
  return outcome;
}

/** Entries of kinds with `createdAt` are kept, because look-ups of later entries compare their times. */
function finish(entry: Entry) {
  if (!kinds.get(entry.kind)?.createdAt) return remove(entry);
  entry.doneAt = serverNow();
  save(all());
}

const remove = (entry: Entry) => save(all().filter((other) => other !== entry));

/** The pauses become longer with the age of the newest entry. */
function retryAllLater() {
  const newest = Math.max(...allPending().map(({ since }) => since));
  const pause = Math.min(Math.max(serverNow() - newest, halfAMinute), anHour);
  retryLater('outbox', flushOutbox, { pause });
}

/** Retries the entries of each kind one after the other. A slow kind doesn't hold up the others. */
async function retryAll(isLastChance: boolean) {
  const names = new Set(allPending().map(({ kind }) => kind));
  const retryKind = async (name: string) => {
    for (const entry of allPending()) {
      if (entry.kind === name) await retry(entry, isLastChance).catch(report);
    }
  };
  await Promise.all([...names].map(retryKind));
}

async function retry(entry: Entry, isLastChance: boolean) {
  const kind = kinds.get(entry.kind);
  if (!kind || inProgress.has(entry) || !isPending(entry)) return;
  await track(entry, async () => {
    const { busyUntil = 0 } = entry;
    const lookUpAt = busyUntil - serverWorkTime + usualWorkTime;
    const pause = Math.min(lookUpAt - serverNow(), usualWorkTime);
    if (pause > 0) await wait(pause);
    if (!isPending(entry)) return;
    const isFound = busyUntil > 0 && (await lookUp(entry));
    if (!isPending(entry)) return;
    if (isFound) {
      finish(entry);
      kind.onFound?.(entry.what);
      return;
    }
    const mayStillArrive = kind.find && serverNow() < busyUntil && !isLastChance;
    if (isFound === undefined || mayStillArrive) retryAllLater();
    else await send(entry, true);
  });
}

/** Returns whether the request has arrived; undefined when the look-up fails. */
async function lookUp(entry: Entry): Promise<boolean | undefined> {
  const { find, createdAt } = kinds.get(entry.kind) ?? {};
  if (!find) return false;
  const records = await find(entry.what);
  if (!records || !createdAt) return records && records.length > 0;
  const accepted = all().filter((other) => other.doneAt !== undefined && isEqual(other, entry));
  return hasRecord(entry, accepted, records.map(createdAt));
}

const isEqual = (a: Entry, b: Entry) =>
  a.kind === b.kind && JSON.stringify(a.what) === JSON.stringify(b.what);

/**
 * Whether an entry has to be kept. An accepted entry is kept for a day, and longer while an equal entry is
 * pending. Otherwise, its record on the server could be taken for that of the other entry.
 */
function isNeeded(entry: Entry, _index: number, entries: readonly Entry[]): boolean {
  const now = serverNow();
  if (entry.doneAt === undefined) return entry.since > now - lifetime;
  const isPendingTwin = (other: Entry) => other.doneAt === undefined && isEqual(other, entry);
  return entry.doneAt > now - aDay || entries.some(isPendingTwin);
}

onAccountSwitch('outbox', () => Store.rm('outbox'));
Trigger.once(['Member.loaded', 'Member.signin'], 'outbox', () => {
  flushOutbox();
});
