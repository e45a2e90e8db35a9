/*
 * Plays the insurer's staff on seeded quotes and referrals: one request is taken up, one priced,
 * one declined, and two referrals are decided. It calls the same functions from underwriting as
 * the desk's other work, on boxes set back in time. The quotes and proposals it names must exist
 * before, as each is looked up by its id.
 */
import { type Box, boxAt } from '../box';
import { found } from '../http';
import { STAFFED } from './byHand';
import { requestsFor } from './quoteRequests';
import { referrals } from './referrals';
import { decideReferral, declineToPrice, offerByHand, startPricing } from './underwriting';

const DAY_MS = 86_400_000;

/** What the insurer's people did before today. */
export function workAtDesk(box: Box): void {
  const request = (name: string) =>
    found(requestsFor(box, `quote-${name}`).find(({ carrier_id }) => carrier_id === STAFFED));
  const referral = (name: string) =>
    found(referrals(box).find(({ proposal_id }) => proposal_id === `proposal-${name}`));

  startPricing(request('clinic'));
  const yesterday = boxAt(box, box.now() - DAY_MS);
  // Premium, tax and fee add up to the total of 214_800_000, and so do the two parts of the
  // breakdown. The validity of 20 days counts from today, not from yesterday.
  offerByHand(yesterday, request('residence'), {
    premium_minor: 180_000_000,
    tax_minor: 34_650_000,
    fee_minor: 150_000,
    total_minor: 214_800_000,
    valid_until: box.time(20 * DAY_MS),
    premium_breakdown: [
      { code: 'BATIMENT', label: 'Bâtiment', amount_minor: 164_800_000 },
      { code: 'CONTENU', label: 'Contenu', amount_minor: 50_000_000 },
    ],
    conditions: [{ text: 'Gardiennage de nuit' }, { text: 'Visite annuelle des installations électriques' }],
  });
  declineToPrice(boxAt(box, box.now() - 2.5 * DAY_MS), request('tractor'), 'OUT_OF_APPETITE');
  decideReferral(yesterday, referral('bakery'), 'APPROVE', 'Locaux visités, extincteurs en place.', true);
  decideReferral(
    yesterday,
    referral('bungalow'),
    'MORE_INFORMATION',
    'Merci de préciser la distance à la plage et le type de toiture.',
    true,
  );
}
