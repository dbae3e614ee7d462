import type { Context } from 'hono';
import { isRecord } from '../src/lib/records/isRecord';

export type Params = Record<string, unknown>;

/** A route throws this to send an error response. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: object,
  ) {
    super(JSON.stringify(body));
  }
}

export function refuse(status: number, body: object | string): never {
  throw new Refusal(status, typeof body === 'string' ? { error: body } : body);
}

/**
 * The parameters of a request, converted to the expected types. A parameter without a fallback is required: if
 * it is missing, the request is refused.
 */
export class Values {
  constructor(readonly all: Params) {}

  has(name: string): boolean {
    const value = this.all[name];
    return value !== undefined && value !== null && value !== '';
  }

  text(name: string, fallback?: string): string {
    if (this.has(name)) return String(this.all[name]);
    return fallback ?? missing(name);
  }

  number(name: string, fallback?: number): number {
    const value = this.has(name) ? Number(this.all[name]) : Number.NaN;
    return Number.isFinite(value) ? value : (fallback ?? missing(name));
  }

  /** In a query, "true", "t" and "1" mean true. */
  flag(name: string): boolean {
    return ['true', 't', '1'].includes(String(this.all[name]));
  }

  record(name: string, fallback?: Params): Values {
    const value = this.all[name];
    return new Values(isRecord(value) ? value : (fallback ?? missing(name)));
  }

  /** In a query, both "ids[0]=3&ids[1]=4" and "ids=3,4" are lists. */
  list(name: string, fallback?: unknown[]): unknown[] {
    const value = this.all[name];
    if (Array.isArray(value)) return value;
    if (isRecord(value)) return Object.values(value);
    if (typeof value === 'string' && value) return value.split(',');
    return fallback ?? missing(name);
  }
}

function missing(name: string): never {
  refuse(422, `param is missing or the value is empty: ${name}`);
}

/** Returns the query and the body of a request as one nested record. */
export async function readParams(c: Context): Promise<Params> {
  const params: Params = Object.create(null);
  for (const [name, value] of new URL(c.req.url).searchParams) put(params, name, value);
  if (c.req.method === 'GET') return params;

  const text = await c.req.text();
  if (!text) return params;
  return Object.assign(params, readRecord(text));
}

function readRecord(text: string): Params {
  try {
    const body: unknown = JSON.parse(text);
    if (isRecord(body)) return body;
  } catch {
    // Invalid JSON is refused below, like everything that is no record.
  }
  refuse(400, 'the body must be a JSON record');
}

/** Stores the value of "a[b][c]" as `params.a.b.c`. */
function put(params: Params, name: string, value: string): void {
  const [first = '', ...rest] = name.replaceAll(']', '').split('[');
  let record = params;
  let key = first;
  for (const next of rest) {
    const inner = record[key];
    const made: Params = isRecord(inner) ? inner : Object.create(null);
    record[key] = made;
    record = made;
    key = next || String(Object.keys(made).length);
  }
  record[key] = value;
}
