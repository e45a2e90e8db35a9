/*
 * Runs the project's checks and exits with 1 if a step failed, else with 0. Installing packages,
 * clearing old update files and finding Chromium come first, because the steps after them all
 * start at the same time. Each step runs its own commands in order and pushes one boolean to the
 * shared results, which are counted at the end.
 */
import { rmSync } from 'node:fs';
import { at, findChromium, installPackages, run } from './run.mjs';
import { SANDBOX_ENV } from './webBuild.mjs';

const started = Date.now();
const seconds = (since) => `${Math.round((Date.now() - since) / 1000)} s`;
const results = [];

/** One step of the proof: its commands one after the other, their output shown only when one fails. */
async function step(name, commands, env = {}) {
  const since = Date.now();
  // One log for each step, so that the output of steps running side by side doesn't mix.
  const log = [];
  let code = 0;
  // The first code other than 0 ends this step alone: if buildWeb fails, Playwright doesn't run,
  // but the other steps go on.
  for (const [command, ...args] of commands) {
    code = await run(command, args, { env: { CI: '1', ...env }, log });
    if (code) break;
  }
  results.push(code === 0);
  console.log(`${code ? 'FAILED' : 'passed'}  ${name} (${seconds(since)})`);
  if (code) console.log(log.join(''));
}

/** For the native project only: what it signs is never published. */
const SOME_CERTIFICATE = [
  ['key-output-directory', 'build/updates/key'],
  ['certificate-output-directory', 'build/updates/certificate'],
  ['certificate-validity-duration-years', '1'],
  ['certificate-common-name', 'test'],
].flatMap(([name, value]) => [`--${name}`, value]);

await installPackages();
// Must come before the steps: codesigning:generate writes its key and certificate below this
// directory.
rmSync(at('build/updates'), { recursive: true, force: true });
const chromium = await findChromium();

await Promise.all([
  step('types', [
    ['expo', 'customize', 'tsconfig.json'],
    ['tsc', '--noEmit'],
  ]),
  step('lint and format', [['biome', 'check', '.']]),
  step('unit tests', [['jest', '--silent', '--maxWorkers=4']]),
  step(
    'browser build and its journeys',
    [
      ['node', 'scripts/buildWeb.mjs'],
      ['playwright', 'test'],
    ],
    { CHROMIUM_PATH: chromium },
  ),
  step(
    'Android bundle and native project',
    [
      ['expo', 'export', '-p', 'android', '--output-dir', 'build/android'],
      ['expo-updates', 'codesigning:generate', ...SOME_CERTIFICATE],
      ['expo', 'prebuild', '-p', 'android', '--no-install'],
      ['node', 'scripts/checkManifest.mjs'],
    ],
    {
      EXPO_PUBLIC_API_BASE_URL: SANDBOX_ENV.EXPO_PUBLIC_API_BASE_URL,
      EXPO_PROJECT_ID: 'test',
      UPDATES_CERTIFICATE: 'build/updates/certificate/certificate.pem',
    },
  ),
]);

/**
 * With one failure among the five steps this prints 4 passed, 1 failed.
 */
const failed = results.filter((passed) => !passed).length;
console.log(`In ${seconds(started)}; the browser build is in ${at('build/web')}.`);
console.log(`Steps: ${results.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
