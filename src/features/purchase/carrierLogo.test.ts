/*
 * Pins the order in which logo addresses are tried: an http address on the record gives way to the
 * carrier's, but an http one on the carrier ends in null.
 */
import { carrierLogo } from './carrierLogo';

const safe = 'https://logos.test/a.png';
const unsafe = 'http://logos.test/a.png';

test.each([
  ['passes over an unsafe first choice', { carrier_logo_url: unsafe, carrier: { logo_url: safe } }, safe],
  ['tries nothing behind an unsafe logo', { carrier: { logo_url: unsafe, party: { logo: safe } } }, null],
  ['falls back to the party', { carrier: { party: { logo_url: safe } } }, safe],
  ['gives none without an insurer', {}, null],
])('%s', (_, record, logo) => {
  expect(carrierLogo(record)).toBe(logo);
});
