/*
 * Feeds `invitationCode` with what people may paste, from the bare code to messages and links, and
 * expects the code or an empty string.
 */
import { copyText } from '@/i18n/copyText';
import { invitationCode } from './invitationCode';

/**
 * Two characters 32 times make the 64 that a code has; `slice(1)` leaves 63.
 */
const code = 'a1'.repeat(32);

test.each([
  ['the code alone', ` ${code}\n`, code],
  ['the English message', copyText('en', 'brInviteShareMessage', { code }), code],
  ['the French one', copyText('fr', 'brInviteShareMessage', { code }), code],
  ['a message with hidden marks and more behind', `Code :\u00a0\u2066${code}\u2069. À lundi`, code],
  ['a link', `https://velmora.test/invitations/accept?token=${code}&lang=fr`, code],
  ['a message that lost its line breaks', `Code: ${code}https://velmora.test`, code],
  ['one letter too many', `${code}b`, ''],
  ['a gap', `${code.slice(1)} b`, ''],
])('reads %s', (_, pasted, expected) => {
  expect(invitationCode(pasted)).toBe(expected);
});
