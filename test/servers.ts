/*
 * The servers that unit tests talk to. A route answers what the test says; any other one is silent,
 * as without a network.
 *
 *   servers.answer('GET /api/v2/points.json', { total: 100 });
 *   servers.answer('PUT /api/v2/members/pii.json', { error: 'Email is invalid' }, 422);
 *   servers.token = 'fresh'; // any other one has expired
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
  /** The only one that is good, if there is any. */
  token: undefined as string | undefined,

  /** A text is sent as it is, everything else as JSON. */
  answer(route: string, body: unknown, status = 200) {
    answers.set(route, { body, status });
  },
  silence: (route: string) => answers.delete(route),

  /** What was sent along with each call of a route, the first call first. */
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
