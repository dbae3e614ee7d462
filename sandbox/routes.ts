import type { Context, Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { SAMPLE_PICTURES } from '../src/devtools/samples/sampleData';
import { isRecord } from '../src/lib/records/isRecord';
import type { Control } from './controls';
import { type Params, Refusal, refuse, Values } from './request';
import { DAY, moveTimes, pacificTime } from './time';
import type { Identity, Member, World } from './world';

export type Env = {
  Variables: {
    params: Params;
    /** The reason for a refusal, for the log. */
    refusal?: string;
  };
};

/** JSON, nothing for an empty response, or a `Response` for other content. */
// biome-ignore lint/suspicious/noConfusingVoidType: a handler without a return statement sends nothing
export type Answer = object | null | Response | void;

/** Larger differences between clocks are ignored. */
const YEARS = 5 * 365 * DAY;

/** A request, as services get it. */
export class Call {
  readonly params: Values;
  /** The member who sent the request, if known. */
  readonly known?: Member;

  constructor(
    private readonly context: Context<Env>,
    readonly world: World,
    /** The parameters in the path. */
    readonly path: Record<string, string>,
  ) {
    this.params = new Values(context.get('params'));
    this.known = world.find(this.identity);
    if (!this.known) return;
    const phoneTime = Number(this.sent('device_time')) * 1000;
    if (Math.abs(phoneTime - Date.now()) < YEARS) world.followPhone(this.known, phoneTime);
    moveTimes(this.params.all, -this.ahead);
  }

  /** How far the clock of the member's phone is ahead of ours. */
  get ahead(): number {
    return this.known?.ahead ?? 0;
  }

  /** The member with the token of the request. Without a valid token, the request is refused. */
  get member(): Member {
    const { token, deviceId } = this.identity;
    if (!token) unauthorized('no token');
    const known = this.world.find({ token });
    if (known) return this.seen(known);
    // After a restart of these servers, the app still has its old token.
    const returned = deviceId ? this.world.memberOn(deviceId) : undefined;
    if (!returned || returned.tokens.length || !this.world.gives(token)) {
      unauthorized('unknown token');
    }
    returned.tokens.push(token);
    return this.seen(returned);
  }

  /** The bearer token of the request, which tells whether the member has entered a code. */
  get token(): string {
    return this.identity.token ?? '';
  }

  /** The member with the token or any of the IDs in the request, also before the sign-in. */
  get visitor(): Member {
    const { identity } = this;
    const known = this.world.find(identity);
    if (known) return this.seen(known);
    // A request for surveys may only have the player ID, and that of another server.
    const { playerId, deviceId = playerId && `player-${playerId}` } = identity;
    if (!deviceId) refuse(422, 'no member has these ids');
    return this.seen(this.world.memberOn(deviceId));
  }

  /** The address of this server that the request has used. */
  get origin(): string {
    return new URL(this.context.req.url).origin;
  }

  header(name: string): string | undefined {
    return this.context.req.header(name);
  }

  private get identity(): Identity {
    return identityOf(this.context, this.path);
  }

  private sent(name: string): string | undefined {
    return sentBy(this.context, name, this.path);
  }

  private seen(member: Member): Member {
    member.advertisingId = this.identity.advertisingId ?? member.advertisingId;
    const timeZone = this.sent('time_zone');
    if (timeZone !== member.timeZone && isTimeZone(timeZone)) member.timeZone = timeZone;
    return member;
  }
}

export const identityOf = (context: Context<Env>, path?: Call['path']): Identity => ({
  token: context.req.header('authorization')?.replace(/^Bearer\s*/, ''),
  playerId: sentBy(context, 'player_id', path),
  guid: sentBy(context, 'member_guid', path),
  deviceId: sentBy(context, 'device_id', path),
  advertisingId: sentBy(context, 'advertising_id', path),
});

/** Returns a value from the path, the parameters or `consumer`. */
function sentBy(context: Context<Env>, name: string, path: Call['path'] = {}): string | undefined {
  const params = context.get('params');
  const consumer = isRecord(params.consumer) ? params.consumer : {};
  const values = [path[name], params[name], consumer[name]];
  const found = values.find((value) => value !== undefined && value !== null && value !== '');
  return found === undefined ? undefined : String(found);
}

function unauthorized(error: string): never {
  refuse(401, { status: 'unauthorized', error });
}

function isTimeZone(name: string | undefined): boolean {
  try {
    return name !== undefined && !!Intl.DateTimeFormat('en', { timeZone: name });
  } catch {
    return false;
  }
}

type Handler = (call: Call) => Answer | Promise<Answer>;

/** The routes of a service under a common prefix. The first match is used. */
export class Routes {
  constructor(
    private readonly app: Hono<Env>,
    private readonly world: World,
    private readonly controls: Control[],
    private readonly prefix = '',
  ) {}

  under(prefix: string): Routes {
    return new Routes(this.app, this.world, this.controls, this.prefix + prefix);
  }

  get(path: string, handler: Handler): void {
    this.on('GET', path, handler);
  }

  post(path: string, handler: Handler): void {
    this.on('POST', path, handler);
  }

  put(path: string, handler: Handler): void {
    this.on('PUT', path, handler);
  }

  delete(path: string, handler: Handler): void {
    this.on('DELETE', path, handler);
  }

  control(control: Control): void {
    this.controls.push(control);
  }

  private on(method: string, path: string, handler: Handler): void {
    // The framework only matches whole segments, so ":id.json" needs a pattern.
    const pattern = (this.prefix + path).replace(/:(\w+)\.json$/, ':$1{[^/]+\\.json}');
    this.app.on(method, pattern, (context) =>
      answer(context, async () => {
        const parts = Object.entries<string>(context.req.param()).map(([name, value]) => [
          name,
          pattern === this.prefix + path ? value : value.replace(/\.json$/, ''),
        ]);
        const call = new Call(context, this.world, Object.fromEntries(parts));
        const body = await handler(call);
        return forCaller(call, method === 'GET' ? body : saved(body));
      }),
    );
  }
}

/** Saved records are sent with empty errors. */
const saved = (body: Answer): Answer =>
  isRecord(body) && 'id' in body ? { errors: {}, ...body } : body;

/** Converts times to the clock of the member's phone, and pictures to addresses of this server. */
function forCaller(call: Call, body: Answer): Answer {
  if (!body || body instanceof Response) return body;
  const text = JSON.stringify(body).replaceAll(SAMPLE_PICTURES, call.origin);
  const copy = JSON.parse(text);
  moveTimes(copy, call.ahead, pacificTime);
  return copy;
}

/** Sends what `make` returns, or the refusal that it throws. */
export async function answer(
  context: Context,
  make: () => Answer | Promise<Answer>,
): Promise<Response> {
  try {
    const body = await make();
    if (body === undefined) return context.body(null);
    return body instanceof Response ? body : context.json(body);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    context.set('refusal', error.message);
    return context.json(error.body, error.status as ContentfulStatusCode);
  }
}
