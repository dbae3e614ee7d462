import { isRecord } from './isRecord';

/** How a request ended. The reply to one that failed tells what went wrong: it is no data. */
export interface Outcome {
  failed: boolean;
  /** Missing when no server answered. */
  status?: number;
}

/** The list that was asked for; undefined when something else came. */
export function listOf<Item>(reply: Item[] | null, outcome: Outcome): Item[] | undefined;
export function listOf<Item = unknown>(reply: unknown, outcome: Outcome): Item[] | undefined;
export function listOf(reply: unknown, { failed }: Outcome) {
  return !failed && Array.isArray(reply) ? reply : undefined;
}

/** The record that was asked for, known by a field that it must have; undefined without it. */
export function recordWith<Reply extends object, Field extends keyof Reply>(
  reply: Reply | null,
  outcome: Outcome,
  field: Field,
): (Reply & { [Name in Field]-?: NonNullable<Reply[Name]> }) | undefined;
export function recordWith(
  reply: unknown,
  outcome: Outcome,
  field: string,
): Record<string, unknown> | undefined;
export function recordWith(reply: unknown, { failed }: Outcome, field: string) {
  return !failed && isRecord(reply) && reply[field] != null ? reply : undefined;
}
