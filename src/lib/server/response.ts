import { isRecord } from '../records/isRecord';

/** How a call of a server ended. A reply that came with a failure tells what went wrong: it is no data. */
export interface Answer<Reply = unknown> {
  /** What the server sent; null when it sent nothing that can be read. */
  reply: Reply | null;
  failed: boolean;
  /** Missing when no server answered. */
  status?: number;
  /** The reply as it came: an outage may be told in plain text. */
  text?: string;
  /** When it was sent, by the server's clock. */
  date?: string;
}

/** The list that was asked for; undefined when something else came. */
export function listOf<Item>(answer: Answer<Item[]>): Item[] | undefined;
export function listOf<Item = unknown>(answer: Answer): Item[] | undefined;
export function listOf({ reply, failed }: Answer) {
  return !failed && Array.isArray(reply) ? reply : undefined;
}

/** The same for a list that comes as a field of a record. */
export function listIn<Field extends string, Item>(
  { reply, failed }: Answer<{ [Name in Field]?: Item[] | null }>,
  field: Field,
): Item[] | undefined {
  return listOf({ reply: (isRecord(reply) && reply[field]) || null, failed });
}

/** The record that was asked for, known by a field that it must have; undefined without it. */
export function recordWith<Reply extends object, Field extends keyof Reply>(
  answer: Answer<Reply>,
  field: Field,
): (Reply & { [Name in Field]-?: NonNullable<Reply[Name]> }) | undefined;
export function recordWith(answer: Answer, field: string): Record<string, unknown> | undefined;
export function recordWith({ reply, failed }: Answer, field: string) {
  return !failed && isRecord(reply) && reply[field] != null ? reply : undefined;
}

/** The server wants the member to enter a code before it goes on. */
export const isUnauthorized = (reply: unknown) =>
  isRecord(reply) && String(reply.status).includes('unauthorized');

/** With these a server asks to come back: with a good token, or at a better time. */
const comeBack = [401, 407, 408, 425, 429];

/**
 * Whether a server has agreed or refused. Else nobody has decided anything yet, and what is owed has to
 * be asked for again: after silence, an outage, an empty reply or the page of somebody on the way.
 */
export const isDecided = ({ status = 0, reply }: Answer) =>
  status === 204 || (isFilled(reply) && status < 500 && !comeBack.includes(status));

/** Whether nobody knows if a server has done what it was asked for: its answer was lost or can't be read. */
export const isLost = (answer: Answer) =>
  !isDecided(answer) && !comeBack.includes(answer.status ?? 0);

/** Whether a server has heard what it was told. Some say nothing to it. */
export const hasHeard = (answer: Answer) =>
  isDecided(answer) || Math.floor((answer.status ?? 0) / 100) === 2;

/** An empty record tells nothing. */
export const isFilled = (reply: unknown): reply is Record<string, unknown> =>
  isRecord(reply) && Object.keys(reply).length > 0;

/** Tells the member that no server has decided about what they asked for. */
export const noAnswer = 'Please check your connection and try again.';

/**
 * Whether a server has taken what was sent: an order, a cancellation, an agreement. Only a record
 * without any error says so, and an empty one says nothing. `reason` is what the server has against
 * it, if it says anything: what an outage says is no reason.
 */
export function outcomeOf({ reply, failed, status = 200 }: Answer) {
  const refusal = status < 500 && refusalIn(reply);
  const isAccepted = !failed && isFilled(reply) && !refusal;
  return { isAccepted, reason: textOf(refusal) };
}

/** The figures that were asked for, by their names. There may be none yet. */
export function figuresOf<Figures extends object>({ reply, failed }: Answer<Figures>) {
  return !failed && isRecord(reply) && !refusalIn(reply) ? reply : undefined;
}

function refusalIn(reply: unknown) {
  const { error, errors, message } = isRecord(reply) ? reply : {};
  // A saved order has a message too, but as a record.
  const isClosed = isUnauthorized(reply) && 'Please verify your account first.';
  return error || errors || (typeof message === 'string' && message) || isClosed;
}

const textOf = (refusal: unknown) =>
  typeof refusal === 'string' ? refusal : Array.isArray(refusal) ? refusal.join(', ') : '';
