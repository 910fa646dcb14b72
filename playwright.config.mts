import { defineConfig } from '@playwright/test';

import { launchOptions, PHONE } from './e2e/support/phone.ts';

export default defineConfig({
  testDir: 'e2e',
  testMatch: /\.(journey|sweep)\.ts$/,
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: process.env.CI ? '75%' : 2,
  // Alone, after all others. Only `npm test` asks for one.
  retryStrategy: 'isolated',
  // Long enough for the busiest machine: only a test that fails waits for it.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  reporter: 'list',
  use: { ...PHONE, launchOptions: launchOptions(), actionTimeout: 30_000, screenshot: 'only-on-failure' },
});
