import type { Server } from 'node:http';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { Realtime } from './realtime';
import { readParams } from './request';
import { answer, type Control, type Env, Routes } from './routes';
import { services } from './services';
import { World } from './world';

/** Starts every server that the app talks to, on one port. Port 0 takes any free one. */
export function startSandbox({ port }: { port: number }): Promise<Sandbox> {
  const realtime = new Realtime();
  const world = new World(realtime);
  const controls: Control[] = [];
  const app = new Hono<Env>({ getPath });

  app.use(
    cors({
      origin: '*',
      allowHeaders: ['Authorization', 'Content-Type', 'Accept', 'User-Agent', 'x-access-token'],
      allowMethods: ['GET', 'POST', 'PUT', 'DELETE'],
    }),
  );
  app.use(async (context, next) => {
    const refused = await answer(context, async () => {
      context.set('params', await readParams(context));
      return {};
    });
    if (!refused.ok) return refused;
    await next();
  });
  const routes = new Routes(app, world, controls);
  for (const register of services) register(routes, world);
  app.notFound((context) => context.json({ error: 'no such address' }, 404));

  return new Promise((resolve) => {
    const server = serve({ fetch: app.fetch, port }, ({ port }) => {
      resolve({
        address: `http://localhost:${port}`,
        world,
        close: () => {
          realtime.close();
          server.close();
        },
      });
    }) as Server;
    realtime.attach(server, '/realtime');
  });
}

export interface Sandbox {
  address: string;
  world: World;
  close(): void;
}

/** Some clients join host and path with a second slash. */
function getPath(request: Request): string {
  const path = request.url.replace(/^[a-z]+:\/\/[^/]+/, '').replace(/[?#].*$/, '');
  return decodeURI(path).replace(/\/{2,}/g, '/') || '/';
}
