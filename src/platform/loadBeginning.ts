import { whenAborted } from './whenAborted';

/** Where a page leads stands near its beginning, and what an advertiser's server sends may have no end. */
const longest = 100_000;

interface Response {
  body: ReadableStream<Uint8Array> | null;
}

/** Requests a page and reads its first part; the request ends with that. Rejects with the signal. */
export async function loadBeginning<Found extends Response>(
  request: (signal: AbortSignal) => Promise<Found>,
  signal: AbortSignal,
): Promise<{ response: Found; text: string }> {
  const rest = new AbortController();
  const response = await request(AbortSignal.any([signal, rest.signal]));
  const text = response.body ? await read(response.body, signal) : '';
  rest.abort();
  return { response, text };
}

async function read(body: ReadableStream<Uint8Array>, signal: AbortSignal) {
  const aborted = whenAborted(signal);
  const reader = body.getReader();
  const decoder = new TextDecoder();
  let text = '';
  while (text.length < longest) {
    const { done, value } = await Promise.race([reader.read(), aborted]);
    if (done) break;
    text += decoder.decode(value, { stream: true });
  }
  return text.slice(0, longest);
}
