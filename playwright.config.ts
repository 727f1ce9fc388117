import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';

const timezoneId = 'Asia/Ho_Chi_Minh';
// The sandbox runs in here, and must mean the same day as the browser when it says today.
process.env.TZ = timezoneId;

export default defineConfig({
  testDir: 'tests',
  testMatch: '*.journey.ts',
  fullyParallel: true,
  // Of the processors that the run may use; a share in per cent would be of all that the machine has.
  workers: Math.ceil(availableParallelism() * 0.75),
  timeout: 30_000,
  forbidOnly: Boolean(process.env.CI),
  // A busy machine may keep a page waiting; a real fault fails every time.
  retries: process.env.CI ? 2 : 0,
  expect: { timeout: 10_000 },
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'vi-VN',
    timezoneId,
    actionTimeout: 10_000,
    // Without a path, Playwright looks where Chrome usually is.
    channel: 'chrome',
    launchOptions: { executablePath: findChromium() },
  },
});
