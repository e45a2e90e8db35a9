/*
 * Checks which builds are refused their server, and where legal links lead when the server leaves
 * an address empty or out.
 */
import { legalLinks, PUBLIC_SITE_URL, productionConfigurationIssues } from './environment';

// The emulator host is reported even behind https, and one address can raise several issues,
// listed in the order of the checks.
test.each([
  ['a staging build on a real host', 'staging', 'https://api.velmora.test/api/v1', []],
  [
    'a developer build on this machine',
    'development',
    'http://localhost:8000/api/v1',
    ['INVALID_APP_ENV', 'HTTPS_API_REQUIRED', 'NON_PRODUCTION_API_HOST'],
  ],
  ['the emulator host behind https', 'production', 'https://10.0.2.2/api/v1', ['NON_PRODUCTION_API_HOST']],
])('configuration of %s', (_, environment, url, issues) => {
  expect(productionConfigurationIssues(environment, url)).toEqual(issues);
});

test('an empty legal address falls back to the public site, the others stay', () => {
  expect(legalLinks({ privacy_policy_url: '', terms_url: 'https://law.test/terms' })).toEqual({
    privacy: `${PUBLIC_SITE_URL}/privacy`,
    accountDeletion: `${PUBLIC_SITE_URL}/account/delete`,
    terms: 'https://law.test/terms',
  });
});
