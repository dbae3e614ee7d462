/*
 * The fake servers of the unit tests. Routes send what the test has set. Requests to other routes fail, as
 * without a network.
 *
 *   servers.answer('GET /api/v2/points.json', { total: 100 });
 *   servers.answer('PUT /api/v2/members/pii.json', { error: 'Email is invalid' }, 422);
 *   servers.token = 'fresh'; // all other tokens have expired
 *   expect(servers.received('PUT /api/v2/members/pii.json')).toEqual([…]);
 */

interface Call {
  route: string;
  params: Record<string, unknown>;
  token: string;
}

const answers = new Map<string, { body: unknown; status: number }>();
let calls: Call[] = [];

export const servers = {
  /** The only valid token. If it is undefined, all tokens are valid. */
  token: undefined as string | undefined,

  /** Sets the response of a route. A text is sent unchanged, everything else as JSON. */
  answer(route: string, body: unknown, status = 200) {
    answers.set(route, { body, status });
  },
  silence: (route: string) => answers.delete(route),

  /** Returns the requests to a route, the first one first. */
  received: (route: string) => calls.filter((call) => call.route === route),
};

beforeEach(() => {
  answers.clear();
  calls = [];
  servers.token = undefined;
  globalThis.fetch = serve as typeof fetch;
});

const expired = { body: { error: 'Signature has expired' }, status: 401 };

async function serve(url: string, { method = 'GET', headers, body }: RequestInit = {}) {
  const { pathname, searchParams } = new URL(url, 'https://servers.example');
  const route = `${method} ${pathname}`;
  const token = (headers as Record<string, string>)?.Authorization?.replace('Bearer ', '') ?? '';
  calls.push({
    route,
    params: body ? JSON.parse(String(body)) : Object.fromEntries(searchParams),
    token,
  });
  const isOpen = [undefined, token].includes(servers.token) || pathname.includes('/login/');
  const answer = isOpen ? answers.get(route) : expired;
  if (!answer) throw new TypeError('Network request failed');
  const text = typeof answer.body === 'string' ? answer.body : JSON.stringify(answer.body);
  return {
    ok: answer.status < 300,
    status: answer.status,
    headers: new Headers(),
    text: async () => text,
    json: async () => JSON.parse(text),
  };
}
