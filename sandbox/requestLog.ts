import type { Hono } from 'hono';
import type { Params } from './request';
import type { Env } from './routes';

interface Entry {
  method: string;
  path: string;
  params: Params;
  /** Missing while the request waits, and for good when it was never answered. */
  status?: number;
}

const KEPT = 5000;

/** Writes a line for each request of the app and keeps what came in. */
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
    // A page or picture is worth a line only when it is missing.
    if (isCall || entry.status >= 400) {
      const refusal = context.get('refusal') ?? '';
      write(`${method} ${withoutIds(path)} ${entry.status} ${time} ms ${refusal}`.trimEnd());
    }
  });

  // All of them, or the `last` ones.
  app.get('/sandbox/requests', (context) =>
    context.json(entries.slice(-Number(context.req.query('last') ?? KEPT))),
  );
  app.delete('/sandbox/requests', (context) => {
    entries = [];
    return context.json(entries);
  });
}

/** Pages, scripts and pictures are not what the app asks its servers. */
const isPage = (path: string) =>
  /^\/$|^(\/staging)?\/(sandbox|phone)(\/|$)|\.(?!json$)[a-z0-9]+$/.test(path);

const withoutIds = (path: string) =>
  path.replace(/\/(\d+|[0-9a-f]{8}-[0-9a-f-]{27})(?=[/.]|$)/g, '/*');
