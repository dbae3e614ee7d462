import { whenAborted } from './whenAborted';

/**
 * The maximum length of the text. Redirects are near the beginning of a page, and an advertiser's server may
 * send an endless response.
 */
const maxLength = 100_000;

interface Response {
  body: ReadableStream<Uint8Array> | null;
}

/** Requests a page, reads its beginning and aborts the rest. Rejects when the signal aborts. */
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
  while (text.length < maxLength) {
    const { done, value } = await Promise.race([reader.read(), aborted]);
    if (done) break;
    text += decoder.decode(value, { stream: true });
  }
  return text.slice(0, maxLength);
}
