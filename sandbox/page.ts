import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Hono } from 'hono';
import { bundle } from './bundle';
import { askDevServer, isServer } from './devServer';
import { sendFile } from './files';
import { answer, type Env } from './routes';
import { edition } from './services/configuration';

export interface PageOptions {
  /** The folder of the built app, or the address of the server that builds it during development. */
  dist?: string;
  edition?: string;
  debug?: boolean;
  /** Serves the app as a test build. */
  testing?: boolean;
}

const DIST = join(__dirname, '../dist');

/** Serves the app with the configuration document of an edition, on a simulated phone. */
export function registerPage(app: Hono<Env>, options: PageOptions): void {
  app.get('/', (context) =>
    answer(context, async () => {
      const html = await readPage(options.dist);
      if (!html) return context.text('The app is not built yet: `npm start` builds it.', 503);
      const slug = context.req.query('edition') ?? options.edition;
      const document = edition(slug, new URL(context.req.url).origin);
      if (options.debug) document.build.debug = true;
      if (options.testing) document.build.testing = true;
      const page = html
        .replace('<head>', () => `<head>${HEAD}${documentTag(document)}${launchStyle(document)}`)
        .replace(/<title>.*?<\/title>/, () => `<title>${document.build.app_name}</title>`);
      return context.html(page, 200, { 'Cache-Control': 'no-store' });
    }),
  );

  for (const script of ['phone/frame', 'phone/phone']) {
    app.get(`/${script}.js`, async (context) =>
      context.body(await bundle(`${script}.ts`), 200, {
        'Content-Type': 'text/javascript',
        'Cache-Control': 'no-cache',
      }),
    );
  }
}

/** Serves the files of the app, for paths that no service has. */
export function registerFiles(app: Hono<Env>, { dist = DIST }: PageOptions): void {
  app.get('*', async (context, next) => {
    const { path } = context.req;
    const file = isServer(dist)
      ? FILE.test(path) && (await askDevServer(context, dist))
      : await sendFile(context, dist, path);
    return file || next();
  });
}

const FILE = /^\/assets\/|\.\w+$/;

async function readPage(dist = DIST): Promise<string> {
  if (isServer(dist)) return (await fetch(dist)).text();
  return readFile(join(dist, 'index.html'), 'utf8').catch(() => '');
}

const HEAD = '<script src="/phone/frame.js"></script><script src="/phone/phone.js"></script>';

/** Shows the app's colour while it loads, like the splash screen of a phone. */
const launchStyle = ({ build }: ReturnType<typeof edition>) =>
  `<style>body { background: ${build.colors?.split(',')[0]} }</style>`;

function documentTag(document: object): string {
  const text = JSON.stringify(document).replaceAll('<', '\\u003c');
  return `<script id="configuration-document" type="application/json">${text}</script>`;
}
