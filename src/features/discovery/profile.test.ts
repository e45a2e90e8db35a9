/*
 * Checks the tone of the identity check, the state of the e-mail address, the completion
 * percentage and the initials.
 */
import { avatarInitials, identityTone, isEmailUnverified, profileCompletion } from './profile';

const user = { full_name: 'Awa Bello', phone_e164: '+237677000001', email: 'awa@velmora.test' };
const identity = {
  status: 'approved',
  legal_name: 'Awa Bello',
  date_of_birth: '1990-01-01',
  national_id_number: '1',
  city: 'Douala',
};

// Eight checks weigh the same, 12.5 points each: seven make 87.5, rounded to 88, three make 38 and
// one makes 13.
test.each([
  ['all is there', user, identity, 100],
  ['the e-mail still has to be verified', { ...user, email_verified_at: null }, identity, 88],
  ['no e-mail', { ...user, email: null }, identity, 88],
  ['the identity has expired', user, { ...identity, status: 'EXPIRED' }, 88],
  ['half is missing', user, {}, 38],
  ['only a name', { full_name: 'Awa' }, {}, 13],
])('complete when %s: %#', (_, person, kyc, percent) => {
  expect(profileCompletion(person, kyc)).toBe(percent);
});

// The shared user has neither verification member, so the empty case is a server that tells
// nothing.
test.each([
  [{}, false],
  [{ email_verified_at: null }, true],
  [{ email_verified_at: '2026-01-01', contacts_verified: false }, true],
  [{ email_verified_at: '2026-01-01', contacts_verified: true }, false],
])('an e-mail address with %j: to be verified %p', (told, expected) => {
  expect(isEmailUnverified({ ...user, ...told })).toBe(expected);
  // Without an address there is nothing to verify, whatever the other members say.
  expect(isEmailUnverified({ ...told, email: null })).toBe(false);
});

// One word gives its first two letters; of several, the first and the last give one each.
test.each([
  ['   ', '•'],
  [undefined, '•'],
  ['awa', 'AW'],
  [' Aminata  Ngo Bassa ', 'AB'],
  ['Élodie Ç', 'ÉÇ'],
])('%p has the initials %p', (name, initials) => {
  expect(avatarInitials(name)).toBe(initials);
});

test('an identity check without a status asks for attention', () => {
  expect([null, 'draft', 'reviewing', 'rejected'].map(identityTone)).toEqual([
    'warning',
    'warning',
    'info',
    'danger',
  ]);
});
