import { availableParallelism, loadavg } from 'node:os';
import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/tools.mjs';

// Each page needs its own core. On a busy machine, fewer tests run at once.
const cores = availableParallelism();
const freeCores = cores - (loadavg()[0] ?? 0);

/** Returns a time zone where it is about noon, so that the date never changes during a test. */
function zoneAtNoon() {
  const hour = new Date().getUTCHours();
  return `Etc/GMT${hour < 12 ? '-' : '+'}${Math.abs(hour - 12)}`;
}

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/buildApp.mjs',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: Math.max(2, Math.floor(0.75 * freeCores)),
  timeout: 90_000,
  expect: { timeout: 30_000 },
  reporter: 'list',
  use: {
    viewport: { width: 412, height: 860 },
    timezoneId: zoneAtNoon(),
    launchOptions: findBrowser(),
    trace: 'retain-on-failure',
  },
});
