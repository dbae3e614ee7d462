import { execFile, spawn, spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';

const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** What Node.js runs for each tool. Windows can't start commands such as `npx` without a shell. */
const tools = {
  npm: process.env.npm_execpath,
  expo: 'node_modules/expo/bin/cli',
  playwright: 'node_modules/@playwright/test/cli.js',
  tsx: '--import=tsx',
};

/** Runs a tool and waits for its end. If it fails, this process exits too. */
export function run(tool, args, env = {}) {
  if (!tools[tool]) throw new Error('Start this script with npm, as in `npm start`.');
  const { status } = spawnSync(process.execPath, [tools[tool], ...args], {
    stdio: 'inherit',
    env: { ...process.env, ...quiet, ...env },
  });
  if (status !== 0) process.exit(status ?? 1);
}

/** Bundles the app for 'web', 'android' or 'ios'. The bundler's output is printed only if it fails. */
export async function bundle(platform, folder) {
  console.log(`Building the app for ${platform} …`);
  const args = [tools.expo, 'export', '--platform', platform, '--output-dir', folder];
  try {
    await promisify(execFile)(process.execPath, args, {
      maxBuffer: Number.POSITIVE_INFINITY,
      env: { ...process.env, ...quiet, CI: '1' },
    });
  } catch ({ stdout, stderr }) {
    console.error(`${stdout}${stderr}\nThe app could not be built.`);
    process.exit(1);
  }
}

/** Starts a tool in the background. When one of these processes ends, all do. */
export function serve(tool, args, env = {}) {
  const server = spawn(process.execPath, [tools[tool], ...args], {
    stdio: 'inherit',
    env: { ...process.env, ...quiet, ...env },
  });
  server.on('exit', (code) => process.exit(code ?? 0));
  process.on('exit', () => server.kill());
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());
}

/** Installs the packages if some of those in the lock file are missing. */
export function installPackages() {
  const wanted = packagesIn('package-lock.json');
  const installed = packagesIn('node_modules/.package-lock.json');
  const isThere = ([path, { version, optional }]) =>
    // Optional packages may be for another system.
    installed[path] ? installed[path].version === version : optional;
  if (Object.entries(wanted).every(isThere)) return;
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
}

/** Returns the packages in a lock file by their paths, without the app itself. */
function packagesIn(file) {
  if (!existsSync(file)) return {};
  const { '': _, ...packages } = JSON.parse(readFileSync(file, 'utf8')).packages;
  return packages;
}

/** Returns the options for Playwright to start the installed browser. It finds Chrome by itself. */
export function findBrowser() {
  const paths = ['/usr/bin/chromium', '/usr/bin/chromium-browser', '/snap/bin/chromium'];
  const chromium = process.env.CHROMIUM ?? paths.find(existsSync);
  return chromium ? { executablePath: chromium } : { channel: 'chrome' };
}

/** Builds the app for the browser if a source file has changed since the last build. */
export async function buildForBrowser() {
  const { DIST = 'dist' } = process.env;
  const sources = ['src', 'public', 'package-lock.json', 'app.config.js', 'editions'];
  if (isOlder(join(DIST, 'index.html'), sources)) await bundle('web', DIST);
}

function isOlder(file, sources) {
  return !existsSync(file) || sources.some((source) => newest(source) > statSync(file).mtimeMs);
}

function newest(path) {
  if (!existsSync(path)) return 0;
  const { mtimeMs } = statSync(path);
  if (!statSync(path).isDirectory()) return mtimeMs;
  return Math.max(mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
}
