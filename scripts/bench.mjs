// npm run bench: measures the time until the first screen and its parts, and how much of the code has run by
// then. A blank app with the same packages shows the lower limit. It also measures how long the room with the
// member's apps takes to open, without apps and after five years.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { buildForBrowser, findBrowser, installPackages, run } from './tools.mjs';

const { DIST = 'dist', RUNS = '9' } = process.env;
const BLANK = 'dist-blank';

installPackages();
await buildForBrowser();
buildBlankApp();

const require = createRequire(import.meta.url);
require('tsx/cjs');
const { chromium } = require('@playwright/test');
const { startSandbox } = require('../sandbox/server');

const app = await startSandbox({ port: 0, dist: DIST });
const blank = await startSandbox({ port: 0, dist: BLANK });
const browser = await chromium.launch(findBrowser());

const runs = [];
const rooms = { settled: [], years: [] };
for (let count = 0; count < Number(RUNS); count += 1) {
  runs.push({
    'first start': await onNewPhone((page) => measure(page, `${app.address}/?member=settled`)),
    'next start': await onNewPhone(async (page) => {
      await measure(page, `${app.address}/?member=settled`);
      // Waits until all tiles are rendered, as a member would before closing the app.
      await page.waitForTimeout(1000);
      return measure(page, app.address);
    }),
    'blank app': await onNewPhone((page) => measure(page, `${blank.address}/?member=settled`)),
  });
  for (const [member, work] of Object.entries(rooms)) {
    work.push(await onNewPhone((page) => openApps(page, member)));
  }
}
printTimes();
printRooms();
await onNewPhone(printUse);

await browser.close();
app.close();
blank.close();

/** Builds the same page with a script that renders a single text. */
function buildBlankApp() {
  mkdirSync(BLANK, { recursive: true });
  const entry = ['--entry-file', 'scripts/blankApp.js', '--platform', 'web', '--dev', 'false'];
  const output = ['--bundle-output', `${BLANK}/blank.js`, '--assets-dest', BLANK];
  run('expo', ['export:embed', ...entry, ...output], { CI: '1' });
  const page = readFileSync(`${DIST}/index.html`, 'utf8');
  writeFileSync(`${BLANK}/index.html`, page.replace(/src="[^"]+\.js"/, 'src="/blank.js"'));
}

async function onNewPhone(action) {
  const context = await browser.newContext({ viewport: { width: 412, height: 860 } });
  const page = await context.newPage();
  await page.addInitScript(markFirstScreen);
  const result = await action(page);
  await context.close();
  return result;
}

/** Opens the page. Returns when each step was done, in milliseconds since the opening. */
async function measure(page, address) {
  await page.goto(address);
  await page.waitForFunction(() =>
    ['first screen', 'first-contentful-paint'].every(
      (name) => performance.getEntriesByName(name).length,
    ),
  );
  return page.evaluate(() => {
    const resources = performance.getEntriesByType('resource');
    const answered = (path) => resources.find(({ name }) => name.includes(path))?.responseEnd;
    const marked = (name) => performance.getEntriesByName(name)[0]?.startTime;
    const [navigation] = performance.getEntriesByType('navigation');
    const script = document.querySelector('script[defer]').src;
    return {
      'script loaded': answered(script),
      'script read': globalThis.__BUNDLE_START_TIME__ - performance.timeOrigin,
      'script run': navigation.domContentLoadedEventStart,
      'something drawn': marked('first-contentful-paint'),
      'settings known': marked('app_configured'),
      'signed in': answered('/api/v3/login/adid'),
      'first screen shown': marked('first screen'),
    };
  });
}

/** Returns the milliseconds of script time that it takes to open the room with the member's apps. */
async function openApps(page, member) {
  await page.goto(`${app.address}/?member=${member}`, { waitUntil: 'networkidle' });
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  const work = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'ScriptDuration').value;
  };
  const before = await work();
  await page.getByRole('tab', { name: 'APPS' }).click();
  await page.getByText(/Installed Apps/).waitFor();
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(1000);
  return (await work()) - before;
}

/** Runs in the page before all other scripts. */
function markFirstScreen() {
  // The first screen is there when a room has content. The blank app has only a text.
  const isShown = (root) =>
    (root.querySelector('[role=tab]') && root.querySelector('h1')) || root.textContent === 'Hello';
  requestAnimationFrame(function look() {
    const root = document.getElementById('root');
    if (root && isShown(root)) performance.mark('first screen');
    else requestAnimationFrame(look);
  });
}

function printTimes() {
  const columns = Object.keys(runs[0]);
  const line = (cells) => console.log(cells.map((cell) => cell.padStart(12)).join(''));
  console.log(`\nMilliseconds since the page was opened, medians of ${RUNS} runs`);
  line([''.padEnd(20), ...columns]);
  for (const step of Object.keys(runs[0]['first start'])) {
    const medians = columns.map((column) => median(runs.map((times) => times[column][step])));
    line([step.padEnd(20), ...medians.map((time) => time?.toFixed() ?? '')]);
  }
}

function printRooms() {
  const [empty, full] = Object.values(rooms).map(median);
  console.log(
    `\nTo open APPS takes ${empty.toFixed()} ms of work, and ${full.toFixed()} ms after five years: ${(full / empty).toFixed(1)} times as much.`,
  );
}

function median(values) {
  return values.filter((value) => value !== undefined).sort((one, other) => one - other)[
    Math.floor(values.length / 2)
  ];
}

/** Prints how much of the script has run until the first screen. */
async function printUse(page) {
  await page.coverage.startJSCoverage();
  await measure(page, `${app.address}/?member=settled`);
  const [{ source, functions }] = (await page.coverage.stopJSCoverage()).filter(({ url }) =>
    url.includes('/_expo/'),
  );
  const used = new Uint8Array(source.length);
  // Inner ranges follow the outer ones that contain them, so later ones count.
  for (const { ranges } of functions) {
    for (const { startOffset, endOffset, count } of ranges)
      used.fill(count && 1, startOffset, endOffset);
  }
  const bytes = used.reduce((sum, isUsed) => sum + isUsed, 0);
  const kilobytes = (count) => `${Math.round(count / 1024)} KB`;
  console.log(
    `\n${kilobytes(bytes)} of ${kilobytes(source.length)} of the script had run by then.`,
  );
}
