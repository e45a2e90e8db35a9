/*
 * Checks how a status, a body and the header for a pause become one `ApiError`. Each row holds its
 * name, the arguments and the members expected of the error; other members are not compared. The
 * English texts hold only while no localizer is installed.
 */
import { errorFrom } from './apiError';

const FIELDS = { phone: ['Too short'] };

// The last rows rest on `Number(retryAfter) || undefined`: '30' gives 30, while '0' gives 0 and a
// date gives NaN, and both of these end as undefined.
test.each<[string, Parameters<typeof errorFrom>, object]>([
  [
    "the first error's own words",
    [409, { errors: [{ code: 'STALE', detail: 'Changed.' }, { code: 'OTHER' }] }, null],
    { code: 'STALE', detail: 'Changed.', fields: undefined },
  ],
  ['a body without a list', [400, { code: 'BAD', message: 'No.' }, null], { code: 'BAD', detail: 'No.' }],
  [
    'a gateway page',
    [502, {}, null],
    { code: 'REQUEST_FAILED', detail: 'The request could not be completed.' },
  ],
  ['the messages of the fields', [422, { errors: [{ meta: { fields: FIELDS } }] }, null], { fields: FIELDS }],
  ['the whole list for a 422', [422, { errors: [{ code: 'A' }] }, null], { fields: [{ code: 'A' }] }],
  ['no list for another status', [400, { errors: [{ code: 'A' }] }, null], { fields: undefined }],
  [
    'a pause in seconds',
    [429, {}, '30'],
    { retryAfter: 30, detail: 'Too many attempts. Please wait a moment and try again.' },
  ],
  ['no pause', [429, {}, '0'], { retryAfter: undefined }],
  ['a date for a pause', [429, {}, 'Wed, 21 Oct 2026 07:28:00 GMT'], { retryAfter: undefined }],
])('%s', (_, given, expected) => {
  const error = errorFrom(...given);
  for (const [member, value] of Object.entries(expected)) expect(error).toHaveProperty(member, value);
});
