import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';

const timezoneId = 'Asia/Ho_Chi_Minh';
// The sandbox runs in here, and must mean the same day as the browser when it says today.
process.env.TZ = timezoneId;

export default defineConfig({
  testDir: 'tests',
  testMatch: '*.journey.ts',
  fullyParallel: true,
  workers: 3,
  timeout: 30_000,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'vi-VN',
    timezoneId,
    actionTimeout: 10_000,
    launchOptions: { executablePath: findChromium() },
  },
});
