import { isRecord } from '../lib/isRecord';
import type { Answer } from '../lib/reply';

/**
 * Whether a server has taken what was sent: an order, a cancellation, an agreement. Only a record
 * without any error says so. `reason` is what the server has against it, if it says anything.
 */
export function outcomeOf({ reply, failed }: Answer) {
  const { error, errors, message } = isRecord(reply) ? reply : {};
  // A saved order has a message too, but as a record.
  const refusal = error || errors || (typeof message === 'string' && message);
  return { isAccepted: !failed && isRecord(reply) && !refusal, reason: textOf(refusal) };
}

const textOf = (refusal: unknown) =>
  typeof refusal === 'string' ? refusal : Array.isArray(refusal) ? refusal.join(', ') : '';
