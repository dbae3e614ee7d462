import { onAccountSwitch } from '../onAccountSwitch';
import { report } from '../report';
import { Store } from '../Store';
import { Trigger } from '../Trigger';
import { TimeHelper } from '../time/TimeHelper';
import { wait } from '../time/wait';
import { withTimeout } from '../time/withTimeout';
import { requestTimeout, serverWorkTime } from './request';
import { halfAMinute, retryLater } from './retryLater';
import { clockError, nextCorrection, serverNow } from './serverClock';

declare module '../Store' {
  interface StoredValues {
    /**
     * What is owed to the member, until a server has decided about it. It holds no personal data but the
     * first name that a friend is to see.
     */
    errands: readonly Errand[];
  }
}

/** How one kind of what is owed to members gets to them. */
interface Kind<What, Entry> {
  /** Asks the server. Answers whether it agreed, and nothing when no server has decided. */
  send(what: What, isRepeated: boolean): Promise<boolean | undefined>;
  /** All that the server has and that looks like it; nothing when one can't look. Needless where asking twice does no harm. */
  find?(what: What): Promise<readonly Entry[] | undefined>;
  /** When an entry was made. Without it, any entry is proof. */
  createdAt?(entry: Entry): string | undefined;
  /** Runs when it had arrived, and only the answer was lost. */
  onFound?(what: What): void;
  /** Whether a newer one takes the place of one that still waits. */
  replaces?(newer: What, older: What): boolean;
}

/** Its times are those of the server's clock. */
interface Errand {
  kind: string;
  what: unknown;
  /** When it was first asked for. */
  since: number;
  /** Until then a server may still be at work with the last request. */
  busyUntil: number;
  /** When a server agreed. */
  doneAt?: number;
}

/** No history reaches back further. */
const lifetime = 30 * 24 * 60 * 60_000;
/** The longest pause before it is asked again. */
const anHour = 60 * 60_000;
/** So long who signs out or joins two accounts waits for what is still owed. */
const farewell = 15_000;

const kinds = new Map<string, Kind<unknown, unknown>>();
/** Those that are being asked for, or looked up. */
const underWay = new Map<Errand, Promise<unknown>>();

/**
 * What is owed to members: it is kept before the first request goes out, and asked for until a server has
 * decided, also by the next run of the app. After a lost answer the app first looks whether it has arrived.
 * Services that declare a kind belong to the `listeners`, so that each start knows it.
 */
export function outbox<What, Entry = unknown>(name: string, kind: Kind<What, Entry>) {
  kinds.set(name, kind as Kind<unknown, unknown>);
  const isOfKind = (errand: Errand) => errand.kind === name && isOpen(errand);
  /** The oldest of those that no server has decided about. */
  const next = (fits: (what: What) => boolean) =>
    all().find((errand) => isOfKind(errand) && fits(errand.what as What))?.what as What | undefined;
  return {
    /** Answers what the first request has brought: whether the server agreed, or nothing yet. */
    add(what: What): Promise<boolean | undefined> {
      const errand = begin(name, what);
      const isReplaced = (older: Errand) =>
        isOfKind(older) && kind.replaces?.(what, older.what as What);
      keep([...all().filter((older) => !isReplaced(older)), errand]);
      correctDate(errand);
      return goOn(errand, () => ask(errand, false));
    },

    has: (fits: (what: What) => boolean): boolean => next(fits) !== undefined,
    next,

    /** Takes in what an earlier version of the app has kept elsewhere, by the phone's clock. */
    importOlder(what: What, since: number) {
      const errand = begin(name, what);
      keep([...all(), { ...errand, since: since + errand.since - Date.now() }]);
    },
  };
}

/** Asks for all that no server has decided about. */
export const flushOutbox = (): Promise<void> => settleAll(false);

/** For before another account comes: what is owed to this one would be forgotten with it. */
export async function flushBeforeAccountSwitch(): Promise<void> {
  const settling = Promise.allSettled(underWay.values()).then(() => settleAll(true));
  await withTimeout(settling, farewell);
}

const all = () => Store.get('errands', []);
const keep = (errands: readonly Errand[]) => Store.set('errands', errands.filter(isNeeded));
const isOpen = ({ doneAt }: Errand) => doneAt === undefined;
const allOpen = () => all().filter(isOpen);

function begin(kind: string, what: unknown): Errand {
  const now = serverNow();
  return { kind, what, since: now, busyUntil: now };
}

/** Or its entry on the server could seem to be older than the errand. */
async function correctDate(errand: Errand) {
  const off = await nextCorrection();
  errand.since += off;
  keep(all());
}

async function settleAll(isLastChance: boolean) {
  const names = new Set(allOpen().map(({ kind }) => kind));
  await Promise.all([...names].map((name) => settleKind(name, isLastChance)));
}

/** What one kind is asked for may take long, and holds up no other. */
async function settleKind(name: string, isLastChance: boolean) {
  for (const errand of allOpen()) {
    if (errand.kind === name && kinds.has(name)) await settle(errand, isLastChance).catch(report);
  }
}

async function settle(errand: Errand, isLastChance: boolean) {
  const isLeft = () => isOpen(errand) && all().includes(errand);
  if (underWay.has(errand) || !isLeft()) return;
  await goOn(errand, async () => {
    const left = errand.busyUntil - serverNow();
    if (left > 0) await wait(Math.min(left, serverWorkTime));
    // The app was closed before an answer came, and a slow server may still do what it was asked for.
    const mayStillArrive = !isLastChance && left > serverWorkTime && kinds.get(errand.kind)?.find;
    const isThere = isLeft() && (await hasArrived(errand));
    // Meanwhile another account may have come, or a newer errand that replaces this one.
    if (!isLeft()) return;
    if (isThere === undefined || (!isThere && mayStillArrive)) settleLater();
    else if (!isThere) await ask(errand, true);
    else {
      finish(errand);
      kinds.get(errand.kind)?.onFound?.(errand.what);
    }
  });
}

function goOn<Outcome>(errand: Errand, action: () => Promise<Outcome>): Promise<Outcome> {
  const going = action().finally(() => underWay.delete(errand));
  underWay.set(errand, going);
  return going;
}

async function ask(errand: Errand, isRepeated: boolean) {
  // The app may be closed before there is an answer.
  errand.busyUntil = serverNow() + requestTimeout + serverWorkTime;
  keep(all());
  const isAgreed = await kinds.get(errand.kind)?.send(errand.what, isRepeated);
  if (isAgreed === undefined) {
    errand.busyUntil = serverNow() + serverWorkTime;
    keep(all());
    settleLater();
  } else if (isAgreed) finish(errand);
  else keep(all().filter((other) => other !== errand));
  return isAgreed;
}

/** What nobody decides about is asked for less and less often. */
function settleLater() {
  const newest = Math.max(...allOpen().map(({ since }) => since));
  const pause = Math.min(Math.max(serverNow() - newest, halfAMinute), anHour);
  retryLater('errands', flushOutbox, { pause });
}

function finish(errand: Errand) {
  if (!all().includes(errand)) return;
  errand.doneAt = serverNow();
  keep(all());
}

/** Undefined when one can't look. */
async function hasArrived(errand: Errand): Promise<boolean | undefined> {
  const { find, createdAt: madeAt } = kinds.get(errand.kind) ?? {};
  if (!find) return false;
  const entries = await find(errand.what);
  if (!entries || !madeAt) return entries && entries.length > 0;
  const times = entries.map((entry) => spanOf(madeAt(entry))).sort((a, b) => a.from - b.from);
  // Each entry proves one errand only, and those that are done have theirs.
  const done = all().filter((other) => !isOpen(other) && isAlike(other, errand));
  for (const other of done.sort((a, b) => Number(a.doneAt) - Number(b.doneAt))) take(other, times);
  return take(errand, times);
}

/** Takes the first entry that may be the errand's out of these. Answers whether there was one. */
function take({ since, doneAt = Number.POSITIVE_INFINITY }: Errand, times: Span[]): boolean {
  const place = times.findIndex(
    ({ from, to }) => to >= since - clockError && from <= doneAt + clockError,
  );
  if (place >= 0) times.splice(place, 1);
  return place >= 0;
}

interface Span {
  from: number;
  to: number;
}

/** Some entries name only the day on which they were made. */
function spanOf(time = ''): Span {
  const moment = Date.parse(time);
  if (time.includes('T')) return { from: moment, to: moment };
  const day = TimeHelper.dayOf(time);
  return { from: day.getTime(), to: TimeHelper.beginning_of_tomorrow(day).getTime() };
}

const isAlike = (a: Errand, b: Errand) =>
  a.kind === b.kind && JSON.stringify(a.what) === JSON.stringify(b.what);

/** What is done stays as long as its entry could pass for that of another errand. */
function isNeeded(errand: Errand, _place: number, errands: readonly Errand[]): boolean {
  const { doneAt, since } = errand;
  if (doneAt === undefined) return since > serverNow() - lifetime;
  const others = errands.filter((other) => isOpen(other) && isAlike(other, errand));
  return doneAt + 2 * clockError > Math.min(serverNow(), ...others.map((other) => other.since));
}

onAccountSwitch('errands', () => Store.rm('errands'));
Trigger.once(['Member.loaded', 'Member.signin'], 'errands', () => {
  flushOutbox();
});
