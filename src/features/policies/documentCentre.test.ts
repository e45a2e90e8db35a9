/*
 * Feeds small document sets to the helpers of the document centre and checks which papers count as
 * current, as the primary certificate, as proof of cover or as still owed, and how a title is put
 * together. The helpers work on plain objects, so no server is needed.
 */
import { awaitingCount, contentOf, documentTitle, hasValidCertificate } from './documentCentre';

const paper = (id: string, document_type_code: string, is_current = true) => ({
  id,
  document_type_code,
  is_current,
});

test('the first current certificate of a group is its primary document', () => {
  // 'old' is dropped as not current and the sticker's type is no certificate, so the primary is
  // 'first', ahead of 'second'. Its lower-case "attestation" matches because the type is tested
  // without regard to case.
  const documents = [
    paper('old', 'CERTIFICATE', false),
    paper('sticker', 'STICKER'),
    paper('first', 'attestation'),
    paper('second', 'CERTIFICATE'),
  ];
  const history = [paper('before', 'CERTIFICATE', false)];
  const set = { groups: [{ group: 'CERTIFICATES', documents, history }] };

  const { current, primary } = contentOf(set, 'CERTIFICATES');
  expect(current.map(({ id }) => id)).toEqual(['sticker', 'first', 'second']);
  expect(primary?.id).toBe('first');
  // History is kept even when the group has no documents.
  expect(contentOf({ groups: [{ group: 'CERTIFICATES', documents: [], history }] }, 'CERTIFICATES')).toEqual({
    current: [],
    history,
    primary: undefined,
  });
  expect(contentOf(set, 'CLAIMS')).toEqual({ current: [], history: [], primary: undefined });
});

// CANCELLED has no entry among the tones and falls to 'danger', PENDING_SIGNATURE is 'info' and
// EXPIRED 'warning'; only 'success' proves the cover.
test.each([
  ['VALID', true],
  ['ISSUED', true],
  ['EXPIRED', false],
  ['CANCELLED', false],
  ['PENDING_SIGNATURE', false],
  [undefined, false],
])('a certificate that is %s proves the cover: %s', (status, expected) => {
  const holds = (document: ReturnType<typeof paper>) =>
    hasValidCertificate({ groups: [{ group: 'CERTIFICATES', documents: [{ ...document, status }] }] });
  expect(holds(paper('one', 'CERTIFICATE'))).toBe(expected);
  // Being replaced, or of another type, rules a paper out even when its status is VALID.
  expect(holds(paper('replaced', 'CERTIFICATE', false))).toBe(false);
  expect(holds(paper('another', 'STICKER'))).toBe(false);
});

test('documents that the insurer still owes are counted over all packs', () => {
  const owed = { state: 'AWAITING_CARRIER_DOCUMENT' };
  // 1 + 2 + 0: a pack without items adds nothing.
  expect(awaitingCount({ packs: [{ items: [owed, { state: 'READY' }] }, { items: [owed, owed] }, {}] })).toBe(
    3,
  );
  expect(awaitingCount({})).toBe(0);
});

// An empty French title gives way to the general one, and without a subject there is no separator.
test.each([
  ['fr', { title: 'Certificate', title_fr: 'Attestation', subject_label: 'LT 1' }, 'Attestation · LT 1'],
  ['fr', { title: 'Certificate', title_fr: '' }, 'Certificate'],
  ['en', { title: 'Certificate', title_fr: 'Attestation' }, 'Certificate'],
])('a title in %s', (language, document, expected) => {
  expect(documentTitle({ id: '1', ...document }, language)).toBe(expected);
});
