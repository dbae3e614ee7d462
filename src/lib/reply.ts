/** How a request went. The body of a failed one says what went wrong: it is never data. */
export interface Outcome {
  failed: boolean;
  status?: number;
}

/** Gets every answer that a server gives, that to a failed request too; null when it is no JSON. */
export type OnReply = (reply: unknown, outcome: Outcome) => void;

/** The list that a server answered with, or nothing. */
export function listOf<Item>(reply: unknown, { failed }: Outcome): Item[] | undefined {
  return !failed && Array.isArray(reply) ? reply : undefined;
}

/** The record that a server answered with, if it holds this field; else nothing. */
export function recordWith<Answer extends object>(
  field: keyof Answer & string,
  reply: unknown,
  { failed }: Outcome,
): Answer | undefined {
  const isRecord = !failed && reply !== null && typeof reply === 'object' && !Array.isArray(reply);
  return isRecord && Object.hasOwn(reply, field) ? (reply as Answer) : undefined;
}
