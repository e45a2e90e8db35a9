const { spawnSync } = require('node:child_process');

const onPath = (name) => spawnSync('which', [name], { encoding: 'utf8' }).stdout.trim();

/** The browser of the journeys when there is one: the one set, else the one on the PATH. */
exports.knownChromium = () =>
  process.env.CHROMIUM_PATH ||
  // Without windows of its own it takes a third less of the processor.
  onPath('chromium-headless-shell') ||
  onPath('chromium') ||
  onPath('chromium-browser') ||
  onPath('google-chrome');
