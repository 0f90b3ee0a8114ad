import { defineConfig } from '@playwright/test';

import { findBrowser } from './scripts/browser.mjs';

// The practice firm lives where its people do.
process.env.TZ = 'Asia/Kolkata';

export default defineConfig({
  testDir: 'e2e',
  outputDir: '.cache/e2e',
  globalSetup: './e2e/setup.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // Half of a test is waiting. What fails three times is a fault; what passes later is listed as flaky.
  workers: process.env.CI ? '85%' : '50%',
  retries: process.env.CI ? 2 : 0,
  timeout: 360_000, // on a busy machine; what hangs ends by the limits below
  expect: { timeout: 10_000 },
  reporter: 'list',
  use: {
    actionTimeout: 15_000,
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'en-GB',
    timezoneId: process.env.TZ,
    permissions: ['geolocation', 'camera'],
    geolocation: { latitude: 12.5, longitude: 77.25 },
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findBrowser(),
      args: ['--use-fake-ui-for-media-stream', '--use-fake-device-for-media-stream'],
    },
  },
});
