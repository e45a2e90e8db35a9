/**
 * Checks which server addresses the app's configuration accepts: `load` evaluates it in a fresh
 * module registry, so each case reads the environment just set, and a refusal must name the
 * variable.
 */
const load = () => jest.isolateModules(() => void require('../app.config').default());

afterEach(() => jest.restoreAllMocks());

test.each([
  ['production', undefined, false],
  ['production', 'http://api.velmora.test', false],
  ['production', 'https://api.velmora.test/api/v1', true],
  // The native project and the tests are made without one.
  ['development', undefined, true],
])('a %s export for the server %s: %s', (mode, address, isMade) => {
  jest.replaceProperty(process, 'env', {
    ...process.env,
    NODE_ENV: mode as 'production',
    EXPO_PUBLIC_API_BASE_URL: address,
  });
  if (isMade) expect(load).not.toThrow();
  else expect(load).toThrow('EXPO_PUBLIC_API_BASE_URL');
});
