const { redirects } = jest.requireActual<typeof import('./redirects')>('./redirects');

let mockPage: (signal: AbortSignal) => Partial<Response>;
jest.mock('expo/fetch', () => ({
  fetch: async (_url: string, { signal }: { signal: AbortSignal }) => mockPage(signal),
}));

const load = (url = 'https://clicks.example', signal = new AbortController().signal) =>
  redirects.load(url, {}, signal);

test.each([
  'http://filesystem.local:80/data/data/com.rewards/files/mmkv',
  'http://filesystem.local.clicks.example/etc/hosts',
  'http://%66ilesystem.local/proc/self/environ',
  'http://ｆilesystem.local/dev/zero',
  'file:///data/data/com.rewards/files/mmkv',
])('%s is never requested', async (url) => {
  const fetch = jest.fn(() => ({ status: 200, headers: new Headers(), body: null }));
  mockPage = fetch;
  await expect(load(url)).rejects.toThrow('Not a web address');
  expect(fetch).not.toHaveBeenCalled();
});

test('only the beginning of an endless response is read', async () => {
  let request: AbortSignal | undefined;
  mockPage = (signal) => {
    request = signal;
    const body = new ReadableStream({
      pull: (stream) => stream.enqueue(new TextEncoder().encode('…'.repeat(30_000))),
    });
    return { status: 200, headers: new Headers(), body };
  };
  const { text } = await load();
  expect(text).toBe('…'.repeat(100_000));
  expect(request?.aborted).toBe(true);
});

test('a stalled request ends when it is aborted', async () => {
  const leaving = new AbortController();
  mockPage = () => ({ status: 200, headers: new Headers(), body: new ReadableStream() });
  const page = load(undefined, leaving.signal);
  setTimeout(() => leaving.abort(), 10);
  await expect(page).rejects.toThrow();
});
