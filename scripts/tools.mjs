import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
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

/** Bundles the app. What the bundler says is worth reading only when it fails. */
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

/** Runs the command of a package beside this process. When one of them ends, all do. */
export function serve(command, args, env = {}) {
  const server = spawn(`node_modules/.bin/${command}`, args, {
    stdio: 'inherit',
    env: { ...process.env, ...quiet, ...env },
  });
  server.on('exit', (code) => process.exit(code ?? 0));
  process.on('exit', () => server.kill());
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());
}

/** Installs the packages when the lock file has another content than at the last time. */
export function installPackages() {
  const lock = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex');
  const mark = 'node_modules/.installed-lock';
  if (existsSync(mark) && readFileSync(mark, 'utf8') === lock) return;
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  writeFileSync(mark, lock);
}

/** Builds the app for the browser unless the last build is newer than everything in it. */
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
