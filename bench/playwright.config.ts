import { defineConfig } from '@playwright/test';
import { knownChromium } from '../scripts/knownChromium.cjs';

export default defineConfig({
  testDir: '.',
  outputDir: '../build/bench-results',
  workers: 1,
  timeout: 150_000,
  expect: { timeout: 20_000 },
  reporter: [['line']],
  use: {
    baseURL: 'http://localhost:8191',
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    actionTimeout: 10_000,
    serviceWorkers: 'block',
    launchOptions: {
      // The backend stands at another address, and asking for leave first would count as the app's time.
      args: ['--disable-web-security'],
      executablePath: knownChromium() || undefined,
    },
  },
});
