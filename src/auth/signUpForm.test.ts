/*
 * Checks the sign-up form without a screen: the problems found before sending, the channel that
 * follows the address, the body that is sent, and the server's objections brought back to the
 * fields.
 */
import { ApiError } from '@/core/apiError';
import { changeForm, EMPTY_FORM, registration, signUpProblems, signUpRefusals } from './signUpForm';

/**
 * A form without problems, so that a row of the table shows just what its own change causes. The
 * spaces in the name and the phone number are there to be removed.
 */
const GOOD = {
  ...EMPTY_FORM,
  name: ' Awa ',
  phone: '6 77 10 00 01',
  password: 'Douala-2027',
  confirmation: 'Douala-2027',
  accepted: true,
};

test.each([
  ['nothing wrong', {}, {}],
  ['two letters and spaces', { name: ' Al ' }, { name: 'fullNameRequired' }],
  ['a leading zero', { phone: '0677100001' }, { phone: 'phoneInvalid' }],
  ['half an address', { email: 'awa@post' }, { email: 'emailInvalidOptional' }],
  [
    'a short password, whatever the confirmation',
    { password: 'seven77', confirmation: 'x' },
    { password: 'passwordMin' },
  ],
  ['another confirmation', { confirmation: 'Douala-2028' }, { confirmation: 'passwordMismatch' }],
  [
    'everything at once',
    EMPTY_FORM,
    {
      name: 'fullNameRequired',
      phone: 'phoneInvalid',
      password: 'passwordMin',
      accepted: 'requiredToContinue',
    },
  ],
])('finds %s', (_, change, problems) => {
  // An empty form yields nothing for the address, which is optional, nor for the confirmation,
  // since the password's length is judged first.
  expect(signUpProblems({ ...GOOD, ...change })).toEqual(problems);
});

test('a code goes by e-mail only while the address is one', () => {
  const byEmail = changeForm(GOOD, { email: 'a@b.c', channel: 'email' });
  expect(byEmail.channel).toBe('email');
  expect(changeForm(byEmail, { name: 'Awa B' }).channel).toBe('email');
  // `a@bc` has no dot after the @, so it is no address and the channel falls back.
  expect(changeForm(byEmail, { email: 'a@bc' }).channel).toBe('whatsapp');
});

test('an account without an address sends none', () => {
  // The trip through JSON drops keys that are undefined, as it happens to a JSON body.
  const sent = JSON.parse(JSON.stringify(registration({ ...GOOD, email: '  ' })));
  expect(sent).toMatchObject({ full_name: 'Awa', phone_e164: '+237677100001', locale: 'en' });
  expect(sent).not.toHaveProperty('email');
});

test.each([
  ['a map', { phone: ['Taken', 'Short'], password: ['Weak'] }, { phone: 'Taken', password: 'Weak' }],
  ['a list', [{ code: 'TAKEN' }], {}],
  ['nothing', undefined, {}],
])('reads the objections from %s', (_, fields, errors) => {
  // `toEqual` passes over undefined keys, so fields without an objection need not be listed.
  expect(signUpRefusals(new ApiError(422, 'VALIDATION_FAILED', '', fields))).toEqual(errors);
});
