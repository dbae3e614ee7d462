import type { Context } from 'hono';

export type Params = Record<string, unknown>;

/** Thrown by a route to answer with an error that the app can read. */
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
 * Values as a client sent them, each read as what it should be. Without a fallback the value is
 * needed, and a request that lacks it is refused.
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

  /** "true", "t" and "1" in a query mean the same as true in a body. */
  flag(name: string): boolean {
    return ['true', 't', '1'].includes(String(this.all[name]));
  }

  record(name: string, fallback?: Params): Values {
    const value = this.all[name];
    return new Values(isRecord(value) ? value : (fallback ?? missing(name)));
  }

  /** A list; ids[0]=3 in a query is one, and so is "3,4". */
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

export function isRecord(value: unknown): value is Params {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The query and the body of a request as one nested record. */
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
    // It is refused like anything else that is no record.
  }
  refuse(400, 'the body is no JSON record');
}

/** Puts the value of "a[b][c]" into `params` as a.b.c. */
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
