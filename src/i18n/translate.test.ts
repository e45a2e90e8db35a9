/*
 * Checks the words for server codes in English and the messages of API errors in French. The
 * language lives in one store that the tests share, so each test that turns it to French turns it
 * back before its last check.
 */
import { ApiError, errorFrom } from '@/core/apiError';
import './apiErrorCopy';
import { useLanguage } from './language';
import { translateDynamic } from './translate';

test.each([
  ['claimStatus_EVIDENCE_PENDING', 'EVIDENCE_PENDING', 'Information requested'],
  ['status_FOLLOW_UP', 'FOLLOW_UP', 'Follow up'],
  ['status_toString', 'toString', 'Tostring'],
])('%s reads', (key, raw, expected) => {
  expect(translateDynamic('en', key, raw)).toBe(expected);
});

test.each<[string, number, string]>([
  ['STALE_RECORD', 409, 'Cet élément a été modifié entre-temps.'],
  ['request_timeout', 408, "Aucune connexion sécurisée n'a pu être établie."],
  ['SESSION_EXPIRED', 401, 'Session expirée'],
  ['UNKNOWN', 404, 'Cet élément est introuvable'],
  ['UNKNOWN', 409, 'Server words'],
])('the error %s with status %i speaks French', (code, status, expected) => {
  // The error is made in French and read in English: its message has to be fixed when it is made,
  // not when it is shown. The last row has no French text for its case and keeps the server's
  // words.
  useLanguage.getState().setLanguage('fr');
  const error = new ApiError(status, code, 'Server words');
  useLanguage.getState().setLanguage('en');
  expect(error.message).toContain(expected);
});

test("a gateway's page speaks the person's language too", () => {
  expect(errorFrom(502, {}, null).message).toBe('The request could not be completed.');
  useLanguage.getState().setLanguage('fr');
  // Both answers come with an empty body, so the status alone has to decide the text: 502 gives
  // the general one, 429 the one about too many attempts.
  const messages = [errorFrom(502, {}, null), errorFrom(429, {}, null)].map(({ message }) => message);
  useLanguage.getState().setLanguage('en');
  expect(messages).toEqual(["L'action n'a pas pu aboutir. Réessayez.", 'Trop de tentatives']);
});
