import type { Hono } from 'hono';
import type { Params } from './request';
import type { Env } from './routes';

interface Entry {
  method: string;
  path: string;
  params: Params;
  /** Undefined as long as there is no response. */
  status?: number;
}

const KEPT = 5000;

/** Logs and stores the requests of the app. */
export function registerRequestLog(app: Hono<Env>, write: (line: string) => void): void {
  let entries: Entry[] = [];

  app.use(async (context, next) => {
    const { method, path } = context.req;
    const entry: Entry = { method, path, params: context.get('params') };
    const isCall = method !== 'OPTIONS' && !isPage(path);
    if (isCall) entries = [...entries.slice(1 - KEPT), entry];
    const started = performance.now();
    await next();
    entry.status = context.res.status;
    const time = Math.round(performance.now() - started);
    // Pages and pictures are only logged if they are missing.
    if (isCall || entry.status >= 400) {
      const refusal = context.get('refusal') ?? '';
      write(`${method} ${withoutIds(path)} ${entry.status} ${time} ms ${refusal}`.trimEnd());
    }
  });

  // Returns all requests, or the `last` ones.
  app.get('/sandbox/requests', (context) =>
    context.json(entries.slice(-Number(context.req.query('last') ?? KEPT))),
  );
  app.delete('/sandbox/requests', (context) => {
    entries = [];
    return context.json(entries);
  });
}

/** Whether the path belongs to a page, script or picture, not to a service. */
const isPage = (path: string) =>
  /^\/$|^(\/staging)?\/(sandbox|phone)(\/|$)|\.(?!json$)[a-z0-9]+$/.test(path);

const withoutIds = (path: string) =>
  path.replace(/\/(\d+|[0-9a-f]{8}-[0-9a-f-]{27})(?=[/.]|$)/g, '/*');
