/*
 * Checks that each combination of offer and payment status gives an unbroken run of done steps
 * from the start.
 */
import { settlementSteps } from './settlementSteps';

test.each([
  [{ status: 'OFFERED' }, 1],
  [{ status: 'ACCEPTED' }, 2],
  [{ status: 'PAID' }, 2],
  [{ status: 'OFFERED', payment_status: 'processing' }, 3],
  [{ status: 'OFFERED', payment_status: 'settled' }, 4],
])('%j has come %i steps, without a gap', (offer, steps) => {
  // Three steps expect true, true, true, false.
  expect(settlementSteps(offer).map(({ done }) => done)).toEqual([0, 1, 2, 3].map((step) => step < steps));
});
