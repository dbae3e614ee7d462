import { Build } from '../edition/Build';
import { handles } from '../handles';
import { Lib } from '../Lib';
import { JWT } from './JWT';
import { Remote } from './Remote';
import { RemoteService } from './RemoteService';

const service = new RemoteService(
  () => Build.remote('events', 'api'),
  () => ({ api_key: Build.get('EVENTS_API_KEY') }),
);

beforeEach(() => {
  Build.init({
    program_id: 'gleam-play',
    api_key: 'main-key',
    events_api_key: 'events-key',
    remotes: {
      sevrin: { api: 'https://api.example.com' },
      events: { api: 'https://events.example.com/v1' },
    },
  });
  JWT.set('token');
  handles.sevrinHost = undefined;
});

const watchRequests = () =>
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      async () =>
        ({ ok: true, status: 200, headers: new Headers(), text: async () => '{}' }) as Response,
    );

/** Returns the last request: its address without the query, the query or body, and the headers. */
function sent(fetching: jest.SpiedFunction<typeof fetch>) {
  const [address, request] = fetching.mock.lastCall ?? [];
  const url = new URL(String(address));
  return {
    url: url.origin + url.pathname,
    query: Object.fromEntries(url.searchParams),
    body: request?.body && JSON.parse(String(request.body)),
    headers: request?.headers,
  };
}

test('a GET sends its parameters in the query, without null', () => {
  const fetching = watchRequests();
  jest.spyOn(Lib.Member, 'ready').mockReturnValue(true);
  Lib.Member.makeAnonymous();
  Remote.get('/a/:program_id?page=2', { ids: [3, 4], filter: { b: 'x&y' }, program_id: 'mine' });

  const { url, query, headers } = sent(fetching);
  expect(url).toBe('https://api.example.com/a/gleam-play');
  expect(headers).toEqual({ Authorization: 'Bearer token' });
  expect(query).toMatchObject({
    page: '2',
    'ids[0]': '3',
    'ids[1]': '4',
    'filter[b]': 'x&y',
    program_id: 'mine',
    api_key: 'main-key',
    latitude: '0',
    'device_info[locales][0][languageTag]': 'en-US',
  });
  expect(Object.keys(query)).not.toContain('member_id');
  expect(Object.keys(query)).not.toContain('device_info[locales][1][languageTag]');
});

test('only requests to the main API can name another member', () => {
  const fetching = watchRequests();
  jest.spyOn(Lib.Member, 'ready').mockReturnValue(true);
  Lib.Member.current = { id: 7, guid: 'g', player_id: 8 };
  const own = { member_id: 1, device_info: 'mine' };

  Remote.post('/a', own);
  expect(sent(fetching).body).toMatchObject({
    member_id: 1,
    player_id: 8,
    device_info: { model: 'Model' },
  });

  service.post('/a', { ...own, consumer: { a: 1 } });
  const ids = { member_id: 7, member_guid: 'g', player_id: 8 };
  const { url, body } = sent(fetching);
  expect(url).toBe('https://events.example.com/v1/a');
  expect(body).toMatchObject({ ...ids, api_key: 'events-key', automated: false });
  expect(body.consumer).toEqual({ a: 1, ...ids });
});

test('an id cannot lead a request to another path', () => {
  const fetching = watchRequests();
  Remote.del('/gifts', '../member/backdate', {});
  expect(sent(fetching).url).toBe('https://api.example.com/gifts/..%2Fmember%2Fbackdate');
});

test("a developer's host replaces all others", () => {
  handles.sevrinHost = 'https://staging.example.com';
  expect(Remote.endpoint('/a', 'https://other.example.com')).toBe('https://staging.example.com/a');
});
