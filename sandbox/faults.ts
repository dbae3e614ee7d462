import type { Context, Hono, Next } from 'hono';
import type { StatusCode } from 'hono/utils/http-status';
import { isRecord } from '../src/lib/records/isRecord';
import { type Params, refuse, Values } from './request';
import { answer, type Env } from './routes';

interface Fault {
  method: string;
  /** The path without the query. It may end with "*". */
  path: string;
  status?: number;
  body?: string;
  delay?: number;
  never?: boolean;
  drop?: boolean;
  /** The server carries out the request, and only its response is lost or replaced. */
  done?: boolean;
  /** Only the requests of this phone fail. By default, those of all phones do. */
  device_id?: string;
  /** How many more requests fail. By default, there is no limit. */
  times?: number;
}

/** The statuses of responses without a body. */
const EMPTY = [204, 205, 304];

/** Lets routes fail, until the fault is deleted. */
export function registerFaults(app: Hono<Env>): void {
  let faults: Fault[] = [];

  app.use(async (context, next) => {
    const fault = faults.find((fault) => matches(fault, context));
    if (!fault) return next();
    if (fault.times !== undefined) fault.times -= 1;
    faults = faults.filter(({ times }) => times !== 0);
    return fail(fault, context, next);
  });

  app.get('/sandbox/faults', (context) => context.json(faults));
  app.post('/sandbox/faults', (context) =>
    answer(context, () => {
      const values = new Values(context.get('params'));
      const { status, body } = values.all;
      const fault: Fault = {
        ...values.all,
        method: values.text('method', 'GET').toUpperCase(),
        path: values.text('path'),
        status: status === undefined ? undefined : Number(status),
        body: typeof body === 'object' ? JSON.stringify(body) : (body as string | undefined),
      };
      if (!fault.status && !fault.delay && !fault.never && !fault.drop) {
        refuse(422, 'a fault needs one of: status, delay, never, drop');
      }
      if (fault.status && !(fault.status >= 200 && fault.status < 600)) {
        refuse(422, 'a status is a number from 200 to 599');
      }
      faults.push(fault);
      return faults;
    }),
  );
  app.delete('/sandbox/faults', (context) => {
    faults = [];
    return context.json(faults);
  });
}

function matches(fault: Fault, context: Context<Env>): boolean {
  const { method, path } = context.req;
  if (fault.method !== method || path.startsWith('/sandbox/')) return false;
  if (fault.device_id && fault.device_id !== deviceOf(context.get('params'))) return false;
  return fault.path.endsWith('*') ? path.startsWith(fault.path.slice(0, -1)) : path === fault.path;
}

/** Side services get the device ID as part of `consumer`. */
const deviceOf = ({ device_id, consumer }: Params) =>
  device_id ?? (isRecord(consumer) ? consumer.device_id : undefined);

async function fail(fault: Fault, context: Context, next: Next): Promise<Response | undefined> {
  if (fault.done) await next();
  if (fault.never) return new Promise(() => {});
  if (fault.drop) {
    // Browsers repeat a request by themselves if the connection ends before the response begins.
    const { outgoing } = context.env;
    outgoing.writeHead(200, { 'Content-Length': 2 });
    outgoing.write('{', () => outgoing.destroy());
    return new Promise(() => {});
  }
  if (fault.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
  if (!fault.status) {
    if (!fault.done) await next();
    return;
  }
  const isEmpty = EMPTY.includes(fault.status);
  // Otherwise, the framework would keep parts of the real response.
  context.res = undefined;
  context.res = context.newResponse(
    isEmpty ? null : (fault.body ?? ''),
    fault.status as StatusCode,
    {
      'Content-Type': fault.body?.match(/^[[{]/) ? 'application/json' : 'text/plain',
    },
  );
}
