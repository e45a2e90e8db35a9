import { defineConfig } from '@playwright/test';
import { knownChromium } from '../scripts/knownChromium.cjs';

export default defineConfig({
  testDir: '.',
  outputDir: '../build/bench-results',
  workers: 1,
  timeout: 400_000,
  reporter: [['line']],
  use: {
    viewport: { width: 390, height: 844 },
    serviceWorkers: 'block',
    launchOptions: { executablePath: knownChromium() || undefined },
  },
});
