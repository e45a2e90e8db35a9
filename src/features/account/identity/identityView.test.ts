/*
 * Checks what identityView shows and allows for files in different states, from no file at all to
 * an approval that has lapsed. The rows share one file and change the fields that matter to them.
 */
import type { KycSubmission } from '@/core/api/kyc';
import { identityView } from './identityView';

/**
 * Passed in as the current time, so that days left come out the same whenever the tests run.
 */
const NOW = Date.UTC(2027, 0, 4);
const inDays = (days: number) => new Date(NOW + days * 86_400_000).toISOString();

const NUMBER = [{ type: 'NATIONAL_ID', masked_value: '••1234' }];
/**
 * The document has no scan status and still counts as accepted, since 'INFECTED' alone rules one
 * out. The missing national card stands for two sides: as a draft the front is sent already, so
 * passport and back stay wanted.
 */
const FILE = {
  documents: [{ id: '1', purpose: 'ID_FRONT' }],
  requirements: [{ requirement_code: 'NATIONAL_ID', mandatory: true, satisfied: true }],
  missing_requirements: ['PASSPORT', 'NATIONAL_ID'],
  notes: 'Too dark',
};
/**
 * The number is given by default; the last test takes it away.
 */
const view = (submission: KycSubmission | null, identifiers = NUMBER) =>
  identityView({ identifiers, submission }, NOW);

test.each<[string, KycSubmission | null, object]>([
  ['no file', null, { phase: 'start', status: 'NOT_STARTED', canSubmit: false, documents: [] }],
  [
    'a complete draft',
    { ...FILE, status: 'DRAFT' },
    { canSubmit: true, wanted: ['PASSPORT', 'ID_BACK'], reviewerNote: null },
  ],
  [
    'a draft with a side that was refused',
    { ...FILE, status: 'DRAFT', documents: [{ id: '1', purpose: 'ID_FRONT', scan_status: 'INFECTED' }] },
    { canSubmit: false, wanted: ['PASSPORT', 'ID_FRONT', 'ID_BACK'] },
  ],
  [
    'a file that came back, and may want the same photo again',
    { ...FILE, status: 'MORE_INFO_REQUIRED' },
    { wanted: ['PASSPORT', 'ID_FRONT', 'ID_BACK'], reviewerNote: 'Too dark' },
  ],
  [
    'a refused file, whose documents are gone but not the reason',
    { ...FILE, status: 'REJECTED' },
    { documents: [], requirements: [], wanted: [], canSubmit: false, reviewerNote: 'Too dark' },
  ],
  [
    'an approval that has lapsed',
    { ...FILE, status: 'APPROVED', expires_at: inDays(-1) },
    { phase: 'expired', status: 'EXPIRED', documents: [], submitLabel: 'kycRenew' },
  ],
  ['one that ends in a month', { status: 'APPROVED', expires_at: inDays(30) }, { daysLeft: 30 }],
  ['one that ends later', { status: 'APPROVED', expires_at: inDays(31) }, { daysLeft: null }],
])('%s', (_, submission, expected) => {
  // Compares just the fields that a row names, but lists in them must match in full, order
  // included.
  expect(view(submission)).toMatchObject(expected);
});

// The same draft can be submitted in the table above, where a number is present.
test('documents alone are not sent: the number is missing', () => {
  expect(view({ ...FILE, status: 'DRAFT' }, []).canSubmit).toBe(false);
});
