import type { App } from './app';

const trip = {
  destination_country: 'FRANCE',
  departure_date: '2030-03-01',
  return_date: '2030-03-15',
  insured_person: { relationship: 'SELF' },
};

/** Paul's application for a trip, made without the screens before checkout. It may be paid. */
export async function applyForTrip(app: App): Promise<{ id: string; proposal_number: string }> {
  const order = { customer_id: 'customer-paul', line_code: 'TRAVEL', channel: 'B2C', risk_facts: trip };
  const { id } = (await app.call('POST', '/api/v1/quotes', order)) as { id: string };
  const { quote, offers } = (await app.call('POST', `/api/v1/quotes/${id}/rate`)) as {
    quote: { party_id: string };
    offers: [{ id: string }];
  };
  const quote_offer_id = offers[0].id;
  await app.call('POST', `/api/v1/quotes/${id}/offers/${quote_offer_id}/accept`);
  const proposal = await app.call('POST', '/api/v1/proposals', { quote_offer_id, party_id: quote.party_id });
  return proposal as { id: string; proposal_number: string };
}
