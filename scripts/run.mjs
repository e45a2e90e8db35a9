/*
 * Shared groundwork of the scripts: paths from the project's root, child processes, and the
 * installation of what they need. `run` builds on `start` and resolves with an exit code instead
 * of rejecting, so callers must look at the code. The two installers do nothing when their goal is
 * already met.
 */
import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { knownChromium } from './knownChromium.cjs';

const ROOT = fileURLToPath(new URL('..', import.meta.url));

export const at = (path) => fileURLToPath(new URL(`../${path}`, import.meta.url));

const quiet = { EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };

/** Starts a command of the project. */
export function start(command, args, env = {}, stdio = 'ignore') {
  // The project's own commands come first, ahead of others of the same name on the machine.
  const PATH = `${at('node_modules/.bin')}:${process.env.PATH}`;
  return spawn(command, args, { cwd: ROOT, env: { ...process.env, ...quiet, PATH, ...env }, stdio });
}

/** Runs a command and waits for it; its output is shown unless `log` collects it. */
export function run(command, args, { env, log } = {}) {
  return new Promise((resolve) => {
    const child = start(command, args, env, log ? ['ignore', 'pipe', 'pipe'] : 'inherit');
    child.stdout?.on('data', (text) => log.push(text));
    child.stderr?.on('data', (text) => log.push(text));
    // A process ended by a signal has no code and counts as failed.
    child.on('close', (code) => resolve(code ?? 1));
  });
}

/** Installs the packages of the lock file, unless they are there already. */
export async function installPackages() {
  const [wanted, installed] = ['package-lock.json', 'node_modules/.package-lock.json'].map((path) =>
    existsSync(at(path)) ? JSON.parse(readFileSync(at(path), 'utf8')).packages : {},
  );
  // The entry without a name is the project itself. Optional packages may be missing on this
  // platform, so they do not force an installation.
  const complete = Object.entries(wanted).every(
    ([name, { version, optional }]) => !name || optional || installed[name]?.version === version,
  );
  if (complete) return;
  console.log('Installing the packages …');
  if (await run('npm', ['ci'])) process.exit(1);
}

/** The browser of the journeys, installed when there is none. */
export async function findChromium() {
  if (knownChromium()) return knownChromium();

  console.log('Installing a browser for the journeys …');
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    await run('apt-get', ['update', '-qq'], { log: [] });
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    // The results of apt are not checked: what counts is whether a browser can be found
    // afterwards.
    for (const name of ['chromium-headless-shell', 'chromium']) {
      await run('apt-get', ['install', '-y', '-qq', name], { env, log: [] });
      if (knownChromium()) return knownChromium();
    }
  }
  if (await run('playwright', ['install', 'chromium'])) process.exit(1);
  // Imported only here, because this module must also load before the packages are installed.
  const { chromium } = await import('@playwright/test');
  return chromium.executablePath();
}
