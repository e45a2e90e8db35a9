import { appendFileSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { at, findChromium, installPackages, run, start } from './run.mjs';
import { SANDBOX_ENV, writePublicFiles } from './webBuild.mjs';

/** Measures what a start costs: modules, main-thread time, and the size of the phone's code. */
await installPackages();
await findChromium();
writePublicFiles({ sandbox: false });

// Expo's own way of requiring names the modules by their paths instead of numbers.
const env = {
  ...SANDBOX_ENV,
  EXPO_PUBLIC_SANDBOX: '',
  EXPO_USE_METRO_REQUIRE: '1',
  ONE_BUNDLE: '1',
  CI: '1',
};
const build = async (...args) => {
  const log = [];
  if (await run('expo', ['export', ...args], { env, log })) {
    console.error(log.join(''));
    process.exit(1);
  }
};
await build('-p', 'web', '--output-dir', 'build/bench');
await build('-p', 'android', '--output-dir', 'build/android');

const TABLE = at('build/bench.md');
writeFileSync(TABLE, '| until the home can be used | |\n| --- | --- |\n');

const PORT = '8191';
const server = start('node', ['scripts/serve.mjs'], { PORT, BUILD: 'build/bench' });
const code = await run('playwright', ['test', '-c', 'bench/playwright.config.ts'], { env: { PORT, TABLE } });

server.kill();

const folder = at('build/android/_expo/static/js/android');
for (const file of readdirSync(folder)) {
  const megabytes = (statSync(join(folder, file)).size / 1e6).toFixed(2);
  appendFileSync(TABLE, `| Android bytecode | ${megabytes} MB |\n`);
}
console.log(`\n${readFileSync(TABLE, 'utf8')}`);
process.exit(code);
