/*
 * Builds one app that answers for all servers, and puts it on a port if asked to. Middleware runs
 * in the order of registration: it prepares the parameters, wraps the response with a date and a
 * log line, then reads the request and checks its key before faults, pages and services get their
 * turn. The main world and the staging world share one realtime server, but each has its own
 * routes and controls. `buildServers` needs no port, while `startSandbox` adds the HTTP server and
 * the sockets.
 */
import type { Server } from 'node:http';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { getPath } from 'hono/utils/url';
import { type Control, registerControls } from './controls';
import { isServer, joinDevServer } from './devServer';
import { registerFaults } from './faults';
import { checkKey, isStaging, STAGING } from './keys';
import { type PageOptions, registerFiles, registerPage } from './page';
import { Realtime } from './realtime';
import { readParams } from './request';
import { registerRequestLog } from './requestLog';
import { answer, type Env, identityOf, Routes } from './routes';
import { services } from './services';
import { World } from './world';

export interface Options extends PageOptions {
  /** With 0, any free port is used. */
  port: number;
  /** Receives the lines of the log. */
  log?: (line: string) => void;
}

export interface Sandbox {
  address: string;
  world: World;
  close(): void;
}

/** Creates all servers of the app, without a network. `app.request(address)` sends them a request. */
export function buildServers({ log = () => {}, ...page }: Omit<Options, 'port'> = {}) {
  const realtime = new Realtime();
  const world = new World(realtime, page.debug);
  // The staging servers are the same, but have their own members.
  const staging = new World(realtime, page.debug, true);
  // Some clients put two slashes between the host and the path.
  const app = new Hono<Env>({
    getPath: (request) => getPath(request).replace(/\/{2,}/g, '/'),
  });

  app.use(
    cors({
      origin: '*',
      allowHeaders: ['Authorization', 'Content-Type', 'Accept', 'User-Agent', 'x-access-token'],
      allowMethods: ['GET', 'POST', 'PUT', 'DELETE'],
    }),
  );
  app.use((context, next) => {
    // The request log and the `Date` header read this even if the body is refused, so it must
    // exist before them.
    context.set('params', {});
    return next();
  });
  // All responses, including failures, have a `Date` header by the clock of the member's phone.
  app.use(async (context, next) => {
    await next();
    // The lookup comes after the handler, so a clock that this request has moved already counts.
    // For an unknown member, the header has the server's own time.
    const members = isStaging(context.req.path) ? staging : world;
    const ahead = members.find(identityOf(context))?.ahead ?? 0;
    context.header('Date', new Date(Date.now() + ahead).toUTCString());
  });
  registerRequestLog(app, log);
  app.use(async (context, next) => {
    const read = await answer(context, async () => {
      // The parameters are filled into the existing object, because the request log already holds
      // a reference to it.
      const params = Object.assign(context.get('params'), await readParams(context));
      checkKey(context.req.path, params.api_key ?? context.req.header('authorization'));
      return params;
    });
    return read.ok ? next() : read;
  });
  registerFaults(app);
  registerPage(app, page);

  for (const [prefix, members] of [[STAGING, staging] as const, ['', world] as const]) {
    const controls: Control[] = [];
    const routes = new Routes(app, members, controls, prefix);
    for (const register of services) register(routes, members);
    // The services have to be registered first, since they add their controls to this list.
    registerControls(routes, members, controls);
  }
  registerFiles(app, page);
  app.notFound((context) => context.json({ error: 'no such address' }, 404));
  app.onError((error, context) => {
    log(error.stack ?? error.message);
    return context.json({ error: 'Internal Server Error' }, 500);
  });

  return { app, world, realtime };
}

/** Starts all servers on one port. */
export function startSandbox({ port, ...options }: Options): Promise<Sandbox> {
  const { app, world, realtime } = buildServers(options);
  return new Promise((resolve, reject) => {
    const server = serve({ fetch: app.fetch, port }, ({ port }) => {
      resolve({
        address: `http://localhost:${port}`,
        world,
        close: () => {
          // Upgraded sockets are not covered by `closeAllConnections`, so they are ended
          // separately.
          realtime.close();
          server.close();
          server.closeAllConnections();
        },
      });
    }) as Server;
    // A port in use ends up here and rejects the promise. After the start, a rejection has no
    // effect.
    server.on('error', reject);
    realtime.attach(server, '/realtime');
    if (options.dist && isServer(options.dist)) joinDevServer(server, options.dist);
  });
}
