/** Parts of a development build stand in front of the app; a build that names none has no line of them. */
async function start() {
  if (process.env.EXPO_PUBLIC_SANDBOX === '1') {
    const { startSandbox } = require('../sandbox/browser');
    await startSandbox();
  }
  if (process.env.EXPO_PUBLIC_GALLERY === '1' && location.pathname === '/gallery') {
    require('../gallery/start');
    return;
  }
  require('expo-router/entry');
}

void start();
