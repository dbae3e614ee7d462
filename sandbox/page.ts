import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Context, Hono } from 'hono';
import { readEdition } from '../editions/readEdition';
import { bundle } from './bundle';
import { sendFile } from './files';
import type { Env } from './routes';

export interface PageOptions {
  /** The folder of the app built for the browser. */
  dist?: string;
  edition?: string;
  debug?: boolean;
}

/** The app in the browser: with its edition's document, and on a simulated phone. */
export function registerPage(app: Hono<Env>, options: PageOptions): void {
  const dist = options.dist ?? join(__dirname, '../dist');

  app.get('/', async (context) => {
    const html = await readFile(join(dist, 'index.html'), 'utf8').catch(() => '');
    if (!html) return context.text('The app is not built yet: `npm start` builds it.', 503);
    const scripts =
      '<script src="/phone/frame.js"></script><script src="/phone/phone.js"></script>';
    const head = scripts + documentTag(context, options);
    return context.html(
      html.replace('<head>', () => `<head>${head}`),
      200,
      {
        'Cache-Control': 'no-store',
      },
    );
  });

  for (const script of ['phone/frame', 'phone/phone']) {
    app.get(`/${script}.js`, async (context) =>
      context.body(await bundle(`${script}.ts`), 200, {
        'Content-Type': 'text/javascript',
        'Cache-Control': 'no-cache',
      }),
    );
  }

  app.get('*', async (context, next) => {
    const file = await sendFile(context, dist, context.req.path);
    return file ?? next();
  });
}

function documentTag(context: Context, { edition, debug }: PageOptions): string {
  const { origin } = new URL(context.req.url);
  const document = readEdition(context.req.query('edition') ?? edition, origin);
  if (debug) document.build.debug = true;
  const text = JSON.stringify(document).replaceAll('<', '\\u003c');
  return `<script id="configuration-document" type="application/json">${text}</script>`;
}
