import { whenAborted } from '../../platform/whenAborted';
import { Debug } from '../Debug';
import { JSONHelper } from './JSONHelper';
import type { Answer } from './response';

/** A server that is silent for so long counts as a dropped connection. */
export const patience = 60_000;
/** It may go on for so long with a request that was given up. */
export const atWork = 10_000;

interface Content {
  body?: object;
  token?: string;
  /** What else a server wants to read there, such as a key of its own. */
  headers?: Record<string, string>;
}

/** One request. It always ends with an answer, whatever happens to it, and is never tried again. */
export async function request<Reply>(
  method: string,
  url: string,
  { body, token, headers }: Content = {},
): Promise<Answer<Reply>> {
  const silence = new AbortController();
  const timer = setTimeout(() => silence.abort(), patience);
  try {
    const response = await fetch(url, {
      method,
      headers: {
        ...(token !== undefined && { Authorization: `Bearer ${token}` }),
        ...(body && { 'Content-Type': 'application/json' }),
        ...headers,
      },
      body: body && JSONHelper.stringify(body),
      signal: silence.signal,
    });
    const { ok, status } = response;
    const text = await Promise.race([response.text(), whenAborted(silence.signal)]);
    const reply = parse(text);
    return {
      reply: (reply ?? null) as Reply | null,
      failed: !ok || reply === undefined,
      status,
      text,
      date: response.headers.get('date') ?? undefined,
    };
  } catch (error) {
    // The query holds keys, ids and positions.
    Debug.log('remote_requests', 'No answer', method, url.split('?', 1)[0], error);
    return { reply: null, failed: true };
  } finally {
    clearTimeout(timer);
  }
}

/** Undefined when it is no JSON. */
function parse(text: string): unknown {
  try {
    return JSONHelper.parse(text);
  } catch {
    return undefined;
  }
}
