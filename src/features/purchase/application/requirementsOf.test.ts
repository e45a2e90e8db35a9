/*
 * Checks how a checklist, a proposal's own list and the documents already sent are merged, and
 * which list is used when the checklist asks for nothing.
 */
import { requirementsOf } from './requirementsOf';

/**
 * Its own list holds only OLD, a code that must not show up while a checklist has entries.
 */
const proposal = {
  id: 'p1',
  required_documents: [{ code: 'OLD' }],
  documents: [
    { requirement_code: 'CARD', status: 'UPLOADED' },
    { requirement_code: 'LICENCE', status: 'REJECTED', review_notes: 'Too dark' },
    { requirement_code: 'EXTRA_PAPER', status: 'REVIEWING' },
  ],
};

test('joins what the checklist asks for with what was sent', () => {
  const required_documents = [
    { code: 'CARD', name: { en: 'Card', fr: 'Carte grise' }, status: 'VERIFIED' },
    { code: 'LICENCE', label: 'Permis', status: 'REQUIRED' },
    { code: 'PHOTO', mandatory: false, status: 'missing' },
  ];
  // CARD keeps VERIFIED over the UPLOADED of the sent document. LICENCE was merely REQUIRED, so it
  // takes REJECTED and the note. EXTRA_PAPER was not asked for and is added at the end.
  expect(requirementsOf(proposal, 'fr', { required_documents })).toEqual([
    { code: 'CARD', label: 'Carte grise', mandatory: true, status: 'VERIFIED', notes: null },
    { code: 'LICENCE', label: 'Permis', mandatory: true, status: 'REJECTED', notes: 'Too dark' },
    { code: 'PHOTO', label: 'Photo', mandatory: false, status: null, notes: null },
    { code: 'EXTRA_PAPER', label: 'Extra paper', mandatory: true, status: 'REVIEWING', notes: null },
  ]);
});

test.each([[null], [{ required_documents: [] }]])(
  'takes the own list when the checklist is %j',
  (checklist) => {
    // No checklist and an empty one are treated alike.
    expect(requirementsOf(proposal, 'en', checklist)[0]?.code).toBe('OLD');
  },
);
