import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** Runs a command to its end; a failure ends this process too. */
export function run(command, args, env = {}) {
  const { status } = spawnSync(command, args, {
    stdio: 'inherit',
    env: { ...process.env, ...quiet, ...env },
  });
  if (status !== 0) process.exit(status ?? 1);
}

/** Runs a command beside this process, which ends with it. */
export function serve(command, args, env = {}) {
  const server = spawn(command, args, {
    stdio: 'inherit',
    env: { ...process.env, ...quiet, ...env },
  });
  server.on('exit', (code) => process.exit(code ?? 0));
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
}

/** Installs the packages unless what is there is as new as the lock file. */
export function installPackages() {
  if (isOlder('node_modules/.package-lock.json', ['package-lock.json'])) {
    run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  }
}

/** Builds the app for the browser unless the last build is newer than everything in it. */
export function buildForBrowser() {
  const { DIST = 'dist' } = process.env;
  const sources = ['src', 'public', 'package-lock.json', 'app.config.js', 'editions'];
  if (isOlder(join(DIST, 'index.html'), sources)) {
    run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', DIST], { CI: '1' });
  }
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
