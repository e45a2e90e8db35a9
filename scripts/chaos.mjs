/*
 * Tries random purchases in the sandbox, then builds the web app and tries journeys in a browser.
 * The printed seed can be given again to repeat a run.
 */
import { findChromium, installPackages, run } from './run.mjs';

// npm run chaos -- [purchases] [first seed]
const [purchases = '500', seed = String(Date.now() % 1_000_000)] = process.argv.slice(2);
const chaos = { CI: '1', CHAOS_RUNS: purchases, CHAOS_JOURNEYS: '8', CHAOS_SEED: seed };
console.log(`${purchases} purchases and 8 in the browser, from CHAOS_SEED=${seed} on`);

await installPackages();
const browser = { ...chaos, CHROMIUM_PATH: await findChromium() };
const steps = [
  () => run('jest', ['sandbox/chaos'], { env: chaos }),
  () => run('node', ['scripts/buildWeb.mjs'], { env: browser, log: [] }),
  () => run('playwright', ['test', 'e2e/chaos.spec.ts'], { env: browser }),
];
// One after another; the first failure ends the run with its code.
for (const step of steps) {
  const code = await step();
  if (code) process.exit(code);
}
