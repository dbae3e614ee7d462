import { servers } from '../../../test/servers';
import { replaceServices } from '../../../test/services';
import { request } from './request';

const path = '/gifts';

test.each([
  ['data', 200, '{"a":1}', { a: 1 }, false],
  ['a refusal', 422, '{"error":"no"}', { error: 'no' }, true],
  ['nothing', 204, '', null, false],
  ['a page in place of data', 200, '<html>', null, true],
])('a response with %s', async (_case, status, text, body, failed) => {
  servers.answer('GET /gifts', text, status);
  expect(await request('GET', path)).toEqual({ body, failed, status, text });
});

test('null is removed from lists at any depth, but not from lists of numbers', async () => {
  const conferences = [null, { name: 'NFC', scores: [7, null, 3], teams: [{ slug: 'gb' }, null] }];
  servers.answer('GET /gifts', { conferences, hours: [null] });
  expect((await request('GET', path)).body).toEqual({
    conferences: [{ name: 'NFC', scores: [7, null, 3], teams: [{ slug: 'gb' }] }],
    hours: [],
  });
});

test('a request without a network fails, and is known to be unsent if the phone is offline', async () => {
  const nothing = { body: null, failed: true };
  expect(await request('GET', path)).toEqual(nothing);
  replaceServices({ Network: { info: { type: 'none' } } });
  expect(await request('GET', path)).toEqual({ ...nothing, isUnsent: true });
});

test('a request may have been sent if the phone is online again when it fails', async () => {
  const Network = { info: { type: 'none' } };
  replaceServices({ Network });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    Network.info = { type: 'wifi' };
    throw new TypeError('Network request failed');
  });
  expect(await request('GET', path)).toEqual({ body: null, failed: true });
});

test.each([
  [
    'a response',
    (signal?: AbortSignal | null) =>
      new Promise<never>((_resolve, reject) => {
        signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      }),
  ],
  ['the rest of a response', async () => ({ text: () => new Promise(() => {}) }) as Response],
])('a request fails after a minute without %s', async (_what, respond) => {
  const nothing = { body: null, failed: true };
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation((_url, options) => respond(options?.signal));
  const ended = jest.fn();
  request('GET', path).then(ended);
  await jest.advanceTimersByTimeAsync(59_999);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(ended).toHaveBeenCalledWith(nothing);
});
