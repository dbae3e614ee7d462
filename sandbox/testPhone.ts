import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { request } from 'node:http';
import { text } from 'node:stream/consumers';
import type { Sandbox } from './server';
import type { Member } from './world';

type Params = Record<string, unknown>;
// biome-ignore lint/suspicious/noExplicitAny: the tests check the type of each response
type Reply = any;

export interface TestPhone {
  member: Member;
  get(path: string, params?: Params): Promise<Reply>;
  post(path: string, params?: Params): Promise<Reply>;
  put(path: string, params?: Params): Promise<Reply>;
  /** Runs an action of the page /sandbox. */
  control(name: string, fields?: Params): Promise<Reply>;
}

/** Signs in on a new phone, with the same requests as the app. */
export async function openPhone({ address, world }: Sandbox, kind = 'new'): Promise<TestPhone> {
  const ids = {
    device_id: `${kind}-${randomUUID()}`,
    advertising_id: randomUUID(),
    api_key: 'a key',
  };
  let token = '';

  async function send(method: string, path: string, params: Params = {}): Promise<Reply> {
    const all = { ...ids, ...params };
    const query = new URLSearchParams(
      Object.entries(all).map(([name, value]): [string, string] => [name, String(value)]),
    );
    const isGet = method === 'GET';
    const options = {
      method,
      headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
      // The servers may have been restarted, so each request needs a new connection.
      agent: false,
    };
    // In unit tests, `fetch` is a mock without a network.
    const call = request(`${address}${path}${isGet ? `?${query}` : ''}`, options);
    call.end(isGet ? undefined : JSON.stringify(all));
    const [response] = await once(call, 'response');
    const body = JSON.parse((await text(response)) || 'null');
    // Each sign-in and each code brings a new token. Those of the staging servers are not kept.
    if (!path.startsWith('/staging')) token = body?.jwt ?? body?.meta?.jwt ?? token;
    return body;
  }

  const { player_id } = await send('POST', '/api/v3/login/adid', { program_id: 'gleam-play' });
  const member = world.find({ playerId: String(player_id) });
  if (!member) throw new Error('the sign-in created no member');
  return {
    member,
    get: (path, params) => send('GET', path, params),
    post: (path, params) => send('POST', path, params),
    put: (path, params) => send('PUT', path, params),
    control: (name, fields) => send('POST', `/sandbox/${name}`, fields),
  };
}
