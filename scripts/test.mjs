// npm test: all checks and tests, to be run before each push.
import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { bundle, findBrowser, installPackages, run } from './tools.mjs';

installPackages();
await prepareBrowser();
run('npm', ['run', 'check', '--silent']);
run('playwright', ['test']);
await Promise.all([bundle('android', 'dist-android'), bundle('ios', 'dist-ios')]);
console.log('All checks have passed.');

/** Checks that the browser tests can start a browser. A new machine for CI has to install one. */
async function prepareBrowser() {
  const { chromium } = await import('@playwright/test');
  try {
    const browser = await chromium.launch(findBrowser());
    await browser.close();
  } catch (error) {
    if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) throw error;
    execSync('apt-get update -qq && apt-get install -y -qq chromium', { stdio: 'inherit' });
  }
}
