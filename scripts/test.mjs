// npm test: all checks and tests, to be run before each push.
import { spawnSync } from 'node:child_process';
import { bundle, installPackages, run } from './tools.mjs';

installPackages();
const chromium = findBrowser();
run('npm', ['run', 'check', '--silent']);
run('npx', ['playwright', 'test'], { CHROMIUM: chromium });
bundle('android', 'dist-android');
console.log('All checks have passed.');

function findBrowser() {
  const { CHROMIUM = '' } = process.env;
  const names = [CHROMIUM, 'chromium', 'chromium-browser', 'google-chrome'];
  const found = names.map(which).find(Boolean);
  if (found) return found;
  if (process.getuid?.() === 0 && which('apt-get')) {
    run('apt-get', ['update', '-qq']);
    run('apt-get', ['install', '-y', '-qq', 'chromium']);
    return which('chromium');
  }
  console.error('The browser tests need Chromium: install it, or name it in CHROMIUM.');
  process.exit(1);
}

function which(name) {
  return spawnSync('sh', ['-c', `command -v "${name}"`], { encoding: 'utf8' }).stdout.trim();
}
