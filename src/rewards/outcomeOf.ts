import { isRecord } from '../lib/isRecord';
import { type Answer, isUnauthorized } from '../lib/reply';

/**
 * Whether a server has taken what was sent: an order, a cancellation, an agreement. Only a record
 * without any error says so, and an empty one says nothing. `reason` is what the server has against
 * it, if it says anything.
 */
export function outcomeOf({ reply, failed }: Answer) {
  const refusal = refusalIn(reply);
  const isAccepted = !failed && isRecord(reply) && Object.keys(reply).length > 0 && !refusal;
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
