import { defineConfig } from '@playwright/test';
import { knownChromium } from './scripts/knownChromium.cjs';
import { ZONE } from './scripts/today.cjs';

const port = Number(process.env.PORT) || 8090;

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'build/e2e',
  fullyParallel: true,
  workers: '100%',
  // A press is dropped when the page still scrolls to its button, which happens on busy machines. Faults fail twice.
  retries: process.env.CI ? 1 : 0,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: [['line']],
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'en-CM',
    timezoneId: ZONE,
    // Recording costs a third of the processor's time: where a journey is tried again, only that try is recorded.
    trace: process.env.CI ? 'on-first-retry' : 'retain-on-failure',
    launchOptions: {
      executablePath: knownChromium() || undefined,
      // Letters as wide as on a phone: a browser without windows rounds them up to whole pixels.
      args: [
        '--font-render-hinting=none',
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
      ],
    },
  },
  webServer: {
    command: 'node scripts/serve.mjs',
    env: { PORT: String(port) },
    port,
    reuseExistingServer: !process.env.CI,
  },
});
