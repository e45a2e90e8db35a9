/*
 * Checks how errors of unknown shape are read: whether a payment operator is not set up, which
 * text to show, and which existing asset a conflict names. Plain objects serve for most cases
 * because the functions look at fields, but errorMessage needs real error classes to tell whose
 * words may be shown.
 */
import { ApiError, SpokenError } from '../apiError';
import { duplicateAssetId, errorMessage, isProviderNotConfigured, providerErrorMessage } from './errors';

// The message counts only with status 422 or 503, so the 500 row is false despite the same words.
// A matching code is enough under another status.
test.each([
  [{ status: 422, fields: { provider: ['Not set up'] } }, true],
  [{ status: 503, message: 'Payment provider not available' }, true],
  [{ status: 500, code: 'SERVER_ERROR', message: 'Payment provider not available' }, false],
  [{ status: 400, code: 'payment_provider_unavailable' }, true],
  [{ status: 422, fields: [{ code: 'X' }], message: 'Invalid number' }, false],
  [null, false],
])('%j means that the operator is not set up: %p', (error, expected) => {
  expect(isProviderNotConfigured(error)).toBe(expected);
});

test('prefers what the server says of the operator', () => {
  expect(providerErrorMessage({ message: 'Invalid', fields: { provider: ['Not set up'] } })).toBe(
    'Not set up',
  );
  // An empty text counts as none, so the general message takes over.
  expect(providerErrorMessage({ message: 'Invalid', fields: { provider: [''] } })).toBe('Invalid');
  expect(providerErrorMessage({})).toBeNull();
});

// A plain 404 gets the standard text, while the TypeError keeps its technical message to itself.
test.each([
  ['the server', new ApiError(404, 'GONE', 'Introuvable'), 'Introuvable'],
  ['another 404', { status: 404 }, 'This record was not found or is not linked to your account.'],
  ['a fault of the app', new TypeError("Cannot read properties of undefined (reading 'id')"), 'Fallback'],
  ['an error without words', new SpokenError(''), 'Fallback'],
  ['nothing', undefined, 'Fallback'],
])('says in words for people what %s tells', (_, error, expected) => {
  expect(errorMessage(error, 'Fallback', 'en')).toBe(expected);
});

test('finds the asset that a refused one repeats', () => {
  const id = '0b9f3c1e-1111-4222-8333-444455556666';
  // The id is picked out of the sentence, after a detail that holds none.
  expect(duplicateAssetId({ status: 409, detail: 'Taken', message: `See ${id}.` })).toBe(id);
  expect(duplicateAssetId({ status: 409, meta: { existing_id: id }, detail: 'Taken' })).toBe(id);
  expect(duplicateAssetId({ status: 409, fields: { code: ['Taken'], asset: ['Taken', id] } })).toBe(id);
  // Only a 409 is searched, even though this message is itself an id.
  expect(duplicateAssetId({ status: 422, message: id })).toBeNull();
  expect(duplicateAssetId(null)).toBeNull();
});
