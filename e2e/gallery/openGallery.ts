/*
 * Opens the gallery in a Playwright page without a server, by answering the requests to a made-up
 * host from memory. The HTML carries the edition and theme as a global variable, and the bundled
 * script reads its shelf from there on. Videos come from the sandbox, and other paths get a drawn
 * picture. The bundle is shared by all calls in the same process.
 */
import type { Page } from '@playwright/test';
import { readEdition } from '../../editions/readEdition';
import { clip } from '../../sandbox/pictures/pictures';
import { buildGallery } from './buildGallery';

const host = 'http://gallery.test';
/**
 * Holds the promise, not the text, so calls that overlap still share one build. A failed build is
 * kept as well and fails later calls too.
 */
let script: Promise<string> | undefined;

interface Options {
  edition?: string;
  /** "program_default" or "white". */
  theme?: string;
}

/** Opens one shelf of the gallery, such as "buttons". It needs no server. */
export async function openGallery(page: Page, shelf: string, options: Options = {}): Promise<void> {
  const { edition = 'gridiron-universal', theme = 'program_default' } = options;
  script ??= buildGallery();
  const setting = JSON.stringify({ document: readEdition(edition, host), theme });
  const pages: Record<string, [type: string, body: string]> = {
    '/': [
      'text/html',
      `<!doctype html>
      <meta name="viewport" content="width=device-width">
      <style>html, body, #root { height: 100%; margin: 0 } #root { display: flex }</style>
      <div id="root"></div>
      <script>window.gallery = ${setting}</script>
      <script src="/gallery.js"></script>`,
    ],
    '/gallery.js': ['text/javascript', await script],
  };
  // Must be in place before goto, or the first request would go to the network.
  await page.route(`${host}/**`, async (route) => {
    if (route.request().url().endsWith('.mp4')) {
      const video = await clip(route.request().headers().range);
      return route.fulfill({
        status: video.status,
        headers: Object.fromEntries(video.headers),
        body: Buffer.from(await video.arrayBuffer()),
      });
    }
    // An unknown path counts as an image: "/icon.png" gets the picture, an address containing
    // "loader" the spinner.
    const [contentType, body] = pages[new URL(route.request().url()).pathname] ?? [
      'image/svg+xml',
      route.request().url().includes('loader') ? spinner : picture,
    ];
    return route.fulfill({ contentType: `${contentType}; charset=utf-8`, body });
  });
  // The shelf is in the query, so the pathname stays "/" and finds the HTML above.
  await page.goto(`${host}/?${shelf}`);
}

const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400">
  <linearGradient id="sky" x2="1" y2="1"><stop stop-color="#4aa3df"/><stop offset="1" stop-color="#7b5cd6"/></linearGradient>
  <rect width="400" height="400" fill="url(#sky)"/>
  <circle cx="290" cy="110" r="45" fill="#ffe08a"/>
  <path d="M0 400 L140 190 L240 320 L300 250 L400 400Z" fill="#2d3a6e"/>
</svg>`;

const spinner = `<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32" viewBox="0 0 32 32">
  <path d="M16 3a13 13 0 0 1 13 13" fill="none" stroke="#e1a33b" stroke-width="4" stroke-linecap="round">
    <animateTransform attributeName="transform" type="rotate" from="0 16 16" to="360 16 16" dur="0.8s" repeatCount="indefinite"/>
  </path>
</svg>`;
