import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** Runs a command and waits for its end. If it fails, this process exits too. */
export function run(command, args, env = {}) {
  const { status } = spawnSync(command, args, {
    stdio: 'inherit',
    env: { ...process.env, ...quiet, ...env },
  });
  if (status !== 0) process.exit(status ?? 1);
}

/** Bundles the app. The bundler's output is printed only if it fails. */
export function bundle(platform, folder) {
  console.log(`Building the app for ${platform === 'web' ? 'the browser' : 'Android'} …`);
  const args = ['expo', 'export', '--platform', platform, '--output-dir', folder];
  const { status, stdout, stderr } = spawnSync('npx', args, {
    encoding: 'utf8',
    maxBuffer: Number.POSITIVE_INFINITY,
    env: { ...process.env, ...quiet, CI: '1' },
  });
  if (status === 0) return;
  console.error(`${stdout}${stderr}\nThe app could not be built.`);
  process.exit(1);
}

/** Starts the command of a package in the background. When one of these processes ends, all do. */
export function serve(command, args, env = {}) {
  const server = spawn(`node_modules/.bin/${command}`, args, {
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

/** Builds the app for the browser if a source file has changed since the last build. */
export function buildForBrowser() {
  const { DIST = 'dist' } = process.env;
  const sources = ['src', 'public', 'package-lock.json', 'app.config.js', 'editions'];
  if (isOlder(join(DIST, 'index.html'), sources)) bundle('web', DIST);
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
