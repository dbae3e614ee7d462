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
])('%s is never asked for', async (url) => {
  const fetch = jest.fn(() => ({ status: 200, headers: new Headers(), body: null }));
  mockPage = fetch;
  await expect(load(url)).rejects.toThrow('no address of the web');
  expect(fetch).not.toHaveBeenCalled();
});

test('of a file without an end the beginning is read, and the rest is not sent', async () => {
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

test('a page that comes no further ends when it is not wanted any more', async () => {
  const leaving = new AbortController();
  mockPage = () => ({ status: 200, headers: new Headers(), body: new ReadableStream() });
  const page = load(undefined, leaving.signal);
  setTimeout(() => leaving.abort(), 10);
  await expect(page).rejects.toThrow();
});
