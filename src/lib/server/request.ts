import { whenAborted } from '../../platform/whenAborted';
import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { JSONHelper } from './JSONHelper';
import type { ServerResponse } from './response';

/** After this time without a response, a request counts as lost. */
const requestTimeout = 60_000;
/** How long a server may go on working on a request whose response was lost. */
export const serverWorkTime = 60_000;

interface Content {
  body?: object;
  token?: string;
  /** Further headers, such as a server's own key. */
  headers?: Record<string, string>;
}

/** Sends a request, without a retry. It never throws: a failure is returned as a response too. */
export async function request<Body>(
  method: string,
  url: string,
  { body: content, token, headers }: Content = {},
): Promise<ServerResponse<Body>> {
  const wasOffline = isOffline();
  const timeout = new AbortController();
  const timer = setTimeout(() => timeout.abort(), requestTimeout);
  try {
    const response = await fetch(url, {
      method,
      headers: {
        ...(token !== undefined && { Authorization: `Bearer ${token}` }),
        ...(content && { 'Content-Type': 'application/json' }),
        ...headers,
      },
      body: content && JSONHelper.stringify(content),
      signal: timeout.signal,
    });
    const { ok, status } = response;
    const text = await Promise.race([response.text(), whenAborted(timeout.signal)]);
    const body = parse(text);
    return {
      body: (body ?? null) as Body | null,
      failed: !ok || body === undefined,
      status,
      text,
      date: response.headers.get('date') ?? undefined,
    };
  } catch (error) {
    // The query contains keys, IDs and positions, so it is not logged.
    Debug.log('remote_requests', 'No response', method, url.split('?', 1)[0], error);
    // The phone reports a new connection with a delay, so the request may have left it after all.
    return { body: null, failed: true, isUnsent: (wasOffline && isOffline()) || undefined };
  } finally {
    clearTimeout(timer);
  }
}

const isOffline = () => Lib.Network.info?.type === 'none';

/** Returns null for an empty text, and undefined for invalid JSON. */
function parse(text: string): unknown {
  if (!text.trim()) return null;
  try {
    return JSONHelper.parse(text);
  } catch {
    return undefined;
  }
}
