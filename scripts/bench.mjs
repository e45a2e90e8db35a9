import { appendFileSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { at, findChromium, installPackages, run, start } from './run.mjs';
import { SANDBOX_ENV, writePublicFiles } from './webBuild.mjs';

/** Measures what a start and each press cost on a slow processor, and the size of the phone's code. */
await installPackages();
await findChromium();
writePublicFiles({ sandbox: false });

// Expo's own way of requiring names the modules by their paths instead of numbers.
const env = {
  ...SANDBOX_ENV,
  EXPO_PUBLIC_SANDBOX: '',
  EXPO_PUBLIC_GALLERY: '',
  EXPO_USE_METRO_REQUIRE: '1',
  ONE_BUNDLE: '1',
  CI: '1',
};
const build = async (platform, folder, more = {}) => {
  const log = [];
  // With source maps the code comes without its line numbers, as it is in the app that people install.
  const args = ['export', '--source-maps', '-p', platform, '--output-dir', folder];
  if (await run('expo', args, { env: { ...env, ...more }, log })) {
    console.error(log.join(''));
    process.exit(1);
  }
};
await build('web', 'build/bench');
await build('web', 'build/empty', { ROUTES: './bench/empty' });
await build('android', 'build/android');

const TABLE = at('build/bench.md');
writeFileSync(TABLE, '| | |\n| --- | --- |\n');

const servers = [
  start('node', ['scripts/serve.mjs'], { PORT: '8191', BUILD: 'build/bench' }),
  start('node', ['scripts/serve.mjs'], { PORT: '8192', BUILD: 'build/empty' }),
];
const code = await run('playwright', ['test', '-c', 'bench/playwright.config.ts'], { env: { TABLE } });
for (const server of servers) server.kill();

const folder = at('build/android/_expo/static/js/android');
for (const file of readdirSync(folder).filter((name) => name.endsWith('.hbc'))) {
  const megabytes = (statSync(join(folder, file)).size / 1e6).toFixed(2);
  appendFileSync(TABLE, `| Android bytecode | ${megabytes} MB |\n`);
}
console.log(`\n${readFileSync(TABLE, 'utf8')}`);
process.exit(code);
