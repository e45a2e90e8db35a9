/*
 * Checks that an application stays tied to its renewed term after many later quotes.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import { SameCover } from './sameCover';

beforeEach(() => memoryPhone.reset());

test('an application renews its term however many prices were asked for since', async () => {
  const policy = { id: '3f1c6f0e-5a8e-4d8c-9a57-2a1f0c3b7d10', coverage_ends_at: '2027-03-01T00:00:00Z' };
  await SameCover.noteRenewal('first quote', policy);
  await SameCover.note('application', 'first quote');
  // These notes may push out that of `first quote`. The application is still found, since it was
  // noted under the term's own key.
  for (let price = 1; price <= 40; price += 1) await SameCover.noteRenewal(`later quote ${price}`, policy);
  expect((await SameCover.ofTerm(policy)).applications).toEqual(['application']);
  expect((await SameCover.ofQuote('later quote 40')).applications).toEqual(['application']);
});
