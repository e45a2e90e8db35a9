/*
 * Checks which field of a record gives the logo, and which addresses may be loaded.
 */
import { institutionLogo, isLogoAddress } from './institutionLogo';

// An empty `logo_url` still wins over `logo`: only null or a missing field is passed over.
test.each([
  [{ logo_url: null, logo: 'b' }, 'b'],
  [{ logo_url: 'a', logo: 'b' }, 'a'],
  [{ logo_url: '', logo: 'b' }, ''],
  [{}, null],
  [null, null],
])('the logo of %j is %j', (record, logo) => {
  expect(institutionLogo(record)).toBe(logo);
});

test.each([
  ['https://insurer.test/logo.png', true],
  ['HTTPS://insurer.test/logo.png', true],
  ['http://insurer.test/logo.png', false],
  ['data:image/png;base64,AA', false],
  ['', false],
  [null, false],
])('%s is asked for: %s', (url, asked) => {
  expect(isLogoAddress(url)).toBe(asked);
});
