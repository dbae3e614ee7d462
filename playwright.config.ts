import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/buildApp.mjs',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: '75%',
  reporter: 'list',
  use: {
    viewport: { width: 412, height: 860 },
    launchOptions: { executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' },
    trace: 'retain-on-failure',
  },
});
