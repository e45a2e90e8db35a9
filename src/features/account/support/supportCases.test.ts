/*
 * Checks how the parameters of the new-case form become a draft and then the case sent, and how an
 * escalation picks its category and cuts its subject.
 */
import { translateNow as t } from '@/i18n/translate';
import { caseToSend, draftFrom, escalationOf, linkedNote, type NewCaseParams } from './supportCases';

// Each row has the parameters, the draft expected from them and the fields expected to be sent. In
// the first, claim and payment are both linked and the note names the claim, which comes first in
// `LINKS`; in the last, SECURITY is no form category and gives way to GENERAL_SUPPORT.
test.each<[string, NewCaseParams, object, object]>([
  [
    'a claim',
    { claimId: 'c1', paymentId: 'p1' },
    { category: 'CLAIM', subject: '' },
    { claim_id: 'c1', payment_id: 'p1', description: 'Help\n\n[Linked to claim c1]' },
  ],
  [
    'a payment with its number',
    { paymentId: 'p1', reference: 'PAY-7', category: 'CLAIM' },
    { category: 'CLAIM', subject: 'PAY-7 — ' },
    { payment_id: 'p1', description: 'Help\n\n[Linked to payment PAY-7]' },
  ],
  [
    'no record, with texts of its own',
    { reference: 'W-1', subject: 'Payout', category: 'SECURITY' },
    { category: 'GENERAL_SUPPORT', subject: 'Payout' },
    { description: 'Help', policy_id: 'chosen' },
  ],
])('a case about %s', (_, params, draft, sent) => {
  expect(draftFrom(params)).toMatchObject(draft);
  const written = { ...draftFrom(params), description: ' Help ', policyId: 'chosen' };
  expect(caseToSend(written, params, linkedNote(params, { t }))).toMatchObject(sent);
});

test.each([
  ['REPORT_FRAUD', 'SECURITY'],
  ['FRAUD', 'FRAUD'],
  ['PAYMENT', 'PAYMENT'],
])('an escalated %s case goes to %s, with a subject that the server takes', (category, sent) => {
  // A reference of 300 characters pushes the subject past the limit, so the cut to 200 is put to
  // work.
  const escalation = escalationOf({ id: '1', category, reference: 'X'.repeat(300) }, { t });
  expect(escalation).toMatchObject({ category: sent, priority: 'HIGH', parent_case_id: '1' });
  expect(escalation.subject).toHaveLength(200);
});
