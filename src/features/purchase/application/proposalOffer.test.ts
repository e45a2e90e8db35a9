/*
 * Runs one selected offer against four proposals to show when it counts, when it is ignored and
 * when it only lends the insurer's name.
 */
import { proposalOffer } from './proposalOffer';

const carrier = (display_name: string) => ({ carrier: { party: { display_name } } });
/**
 * Has the id o1, so a proposal pointing to o2 must reject it.
 */
const selected = { id: 'o1', ...carrier('Atlantis'), carrier_logo_url: 'https://logos.test/a.png' };

test.each([
  ['is ignored when the proposal came from another one', { offer_id: 'o2' }, null, null],
  ['stands in for a proposal that names none', {}, 'o1', 'Atlantis'],
  ['names the insurer that the embedded offer leaves out', { offer: { id: 'o1' } }, 'o1', 'Atlantis'],
  ['gives way to the embedded one', { offer: { id: 'o2', ...carrier('Zenith') } }, 'o2', 'Zenith'],
])('the selected offer %s', (_, proposal, id, provider) => {
  const shown = proposalOffer({ id: 'p1', ...proposal }, selected);
  // Absent results become null to match the table. Offer and name are compared separately because
  // they may come from different records.
  expect([shown.offer?.id ?? null, shown.named?.carrier?.party?.display_name ?? null]).toEqual([
    id,
    provider,
  ]);
});
