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
  // On a phone the navigation stack passes it the link that starts the app; here that is the address of the page.
  const { redirectSystemPath } = require('./routes/+native-intent');
  history.replaceState(null, '', redirectSystemPath({ path: location.href, initial: true }));
  require('expo-router/entry');
}

void start();
