import type { App } from './app';

export const trip = {
  destination_country: 'FRANCE',
  departure_date: '2030-03-01',
  return_date: '2030-03-15',
};

/** Worth more than a computer may price. */
export const factory = {
  business_name: 'CIMENTERIE DU LITTORAL',
  city: 'DOUALA',
  employee_count: 40,
  insured_value_minor: 200_000_000_000,
};

/** A quote whose prices the insurers have already named. */
export async function ratedQuote(app: App, customer_id: string, line_code: string, facts: object) {
  const risk_facts = { ...facts, insured_person: { relationship: 'SELF' } };
  const order = { customer_id, line_code, channel: 'B2C', risk_facts };
  const { id } = (await app.call('POST', '/api/v1/quotes', order)) as { id: string };
  return (await app.call('POST', `/api/v1/quotes/${id}/rate`)) as {
    quote: { id: string; party_id: string };
    offers: [{ id: string }];
  };
}

interface Application {
  id: string;
  proposal_number: string;
}

/** An application made without the screens before checkout, as if on another phone. */
export async function applyFor(app: App, customer: string, line: string, facts: object) {
  const { quote, offers } = await ratedQuote(app, customer, line, facts);
  const quote_offer_id = offers[0].id;
  await app.call('POST', `/api/v1/quotes/${quote.id}/offers/${quote_offer_id}/accept`);
  const proposal = await app.call('POST', '/api/v1/proposals', { quote_offer_id, party_id: quote.party_id });
  return proposal as Application;
}

/** Paul's application for a trip. It may be paid. */
export const applyForTrip = (app: App) => applyFor(app, 'customer-paul', 'TRAVEL', trip);

/** Pays an application without this phone's knowing of it. */
export async function payElsewhere(app: App, proposal_id: string, payer_phone_e164: string) {
  const idempotency_key = crypto.randomUUID();
  const order = { proposal_id, provider: 'mtn_momo', payer_phone_e164, idempotency_key };
  const headers = { 'Idempotency-Key': idempotency_key };
  const { id } = (await app.call('POST', '/api/v1/payments', order, headers)) as { id: string };
  await app.call('POST', `/api/v1/payments/${id}/initiate`);
  await app.advance(10_000);
}
