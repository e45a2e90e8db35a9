/*
 * Sells a client one of a few ready-made covers in a single call. createSale gathers the facts,
 * quotes and rates them, takes the cheapest offer and turns it into an approved application. After
 * that, requestPayment sends the client a prompt to pay, and saleRecord reports how things stand.
 * A stored sale holds little more than ids and a phone number. Its progress is worked out on each
 * read from the application, the latest payment and the partner's commissions, so there is no
 * second status to keep in step.
 */
import { type Box, slice } from '../box';
import { byId, Refusal } from '../http';
import type { Text } from '../text';
import { text } from '../text';
import { clientOf } from './clients';
import { commissionsOf } from './commissions';
import { cheapest } from './offers';
import { createPayment, initiate, type Payment, payments } from './payments';
import { policies } from './policies';
import { renewedBySale } from './portfolio';
import { acceptOffer, createProposal, isPaid, moveTo, proposalById } from './proposals';
import { createQuote, rate } from './quotes';
import type { Facts } from './tariff';

const DAY_MS = 86_400_000;

/**
 * The value is in hundredths, so this is a car worth 4,000,000 francs. The motor formula gives
 * 38,000 + 5,500 × 8 = 82,000 francs for third party cover, where the value plays no part, and
 * 82,000 + 4,000,000 × 0.032 = 210,000 for comprehensive, before use, claims and the insurer's
 * rate.
 */
const coverOfCar = (cover_type: string): Facts => ({
  cover_type,
  fiscal_power: 8,
  vehicle_value_minor: 400_000_000,
});

/**
 * Accepts a bare day or a full timestamp and returns a full timestamp. A bare day counts as
 * midnight UTC, so the 1st plus 14 days is the 15th at 00:00 UTC. Text that is not a date makes
 * toISOString throw.
 */
const later = (date: string, days: number) => new Date(Date.parse(date) + days * DAY_MS).toISOString();

/** What an agent can sell on the spot, with the facts that she need not ask for. */
const WARES = {
  'Motor Third Party': { line: 'MOTOR', facts: () => coverOfCar('THIRD_PARTY') },
  'Motor Comprehensive': { line: 'MOTOR', facts: () => coverOfCar('COMPREHENSIVE') },
  Travel: {
    line: 'TRAVEL',
    // The return date hangs on the departure date, so both move together when a renewal starts the
    // trip at the end of the old cover.
    facts: (from: string) => ({
      departure_date: from,
      return_date: later(from, 14),
      traveller_count: 1,
    }),
  },
  Health: {
    line: 'HEALTH',
    // This zone has no entry in the tariff's zone table and counts with factor 1, so the base is
    // 95,000 × (0.7 + 35 / 80) = 108,062.5 francs.
    facts: () => ({ beneficiary_count: 1, oldest_age: 35, coverage_zone: 'CAMEROON' }),
  },
} as const;
export type Ware = keyof typeof WARES;
export const WARE_NAMES = Object.keys(WARES) as Ware[];

export interface Sale {
  readonly id: string;
  readonly partner_id: string;
  readonly product: Ware;
  readonly payment_phone_e164: string;
  readonly proposal_id: string;
}

const sales = slice<Sale[]>('sales', () => []);

/**
 * The list is narrowed to the partner before the id is looked up, so another partner's sale is
 * treated just like an id that does not exist.
 */
export const saleOf = (box: Box, partnerId: string, id: string): Sale =>
  byId(
    sales(box).filter(({ partner_id }) => partner_id === partnerId),
    id,
    'Sale',
  );

type NewSale = Pick<Sale, 'partner_id' | 'product' | 'payment_phone_e164'> & {
  readonly customer_id: string;
  /** The client's own, where they have registered it. */
  readonly car: Facts | null;
};

/** The client's car, also one that is insured already. */
function knownCar(box: Box, customerId: string, registered: Facts | null): Facts {
  // The last motor policy in the list wins, whatever its status, so a lapsed one can still supply
  // the car.
  const insured = policies(box).findLast(
    ({ customer_id, line_code }) => customer_id === customerId && line_code === 'MOTOR',
  );
  const car = registered ?? insured?.terms_snapshot.risk_facts;
  if (!car) {
    throw new Refusal(422, 'NO_VEHICLE', {
      en: 'This client has no registered vehicle. They add it in the app, under "My vehicles & assets"; then you can sell the cover.',
      fr: "Ce client n'a pas de véhicule enregistré. Il l'ajoute dans l'application, sous « Mes véhicules et biens » ; vous pourrez ensuite vendre la garantie.",
    });
  }
  // Only what identifies the car is carried over. Cover, value and usage of the old policy stay
  // behind, whereas a renewal in createSale takes over all the old facts.
  const { make, model, registration_number } = car;
  return { make, model, registration_number };
}

/** The cheapest offer becomes an application, for whose answers the agent vouches. */
export function createSale(box: Box, { customer_id, car, ...sale }: NewSale): Sale {
  const client = clientOf(box, sale.partner_id, customer_id);
  const { line, facts } = WARES[sale.product];
  const renewed = renewedBySale(box, client.id, line);
  // A renewal starts from everything the old policy knew. Without one, a motor sale needs a known
  // car and is refused if there is none, while other lines start with no facts.
  const insured =
    renewed?.terms_snapshot.risk_facts ?? (line === 'MOTOR' ? knownCar(box, client.id, car) : {});
  // Later entries win. Facts of the old policy replace the default insured person, and those of
  // the chosen product replace the old ones, so a third party policy renewed as comprehensive is
  // priced as comprehensive. A renewal starts when the old cover ends; otherwise the product gets
  // the day one week from now.
  const risk_facts = {
    insured_person: { relationship: 'SELF' },
    ...insured,
    ...(renewed && { start_date: renewed.coverage_ends_at }),
    ...facts(renewed?.coverage_ends_at ?? box.time(7 * DAY_MS).slice(0, 10)),
  };
  const quote = createQuote(box, { line_code: line, customer_id: client.id, risk_facts });
  // Rating has to come before the offers are read, since the cheapest one is picked from the quote
  // itself.
  rate(box, quote);
  const offer = cheapest(quote.offers);
  if (!offer)
    throw new Refusal(
      422,
      'NO_OFFER',
      text('No insurer offers this at the moment.', "Aucun assureur ne propose cela pour l'instant."),
    );
  acceptOffer(box, quote, offer.id);
  const proposal = createProposal(box, quote, offer);
  moveTo(box, proposal, 'APPROVED');
  // The customer id and the car were taken out of the input above, so they are not stored with the
  // sale; the application leads back to the customer.
  const created = { ...sale, id: box.id('sale'), proposal_id: proposal.id };
  sales(box).push(created);
  return created;
}

/**
 * An application can have several payments when a failed one is tried again; the last one added
 * counts.
 */
const paymentOf = (box: Box, { proposal_id }: Sale): Payment | undefined =>
  payments(box).findLast((payment) => payment.proposal_id === proposal_id);

/** The client's answer to the prompt, in the words of a sale. */
function paymentStatus(payment?: Payment): string {
  if (!payment) return 'NOT_REQUESTED';
  const { status } = payment;
  // Three stages of a payment look the same to the agent: the client has yet to answer. A status
  // not named in this function passes through unchanged.
  if (['CREATED', 'PENDING_CUSTOMER', 'PROCESSING'].includes(status)) return 'PENDING_CLIENT';
  if (status === 'SUCCEEDED') return 'PAID';
  return status === 'FAILED' ? 'DECLINED' : status;
}

/** Sends the prompt to the client's phone, where only one can wait at a time. */
export function requestPayment(box: Box, sale: Sale, key: string): void {
  const status = paymentStatus(paymentOf(box, sale));
  const proposal = proposalById(box, sale.proposal_id);
  // A failed payment reads as DECLINED and so allows another attempt. Asking the application as
  // well stops a second charge when it counts as paid.
  if (status === 'PENDING_CLIENT' || isPaid(proposal)) {
    throw new Refusal(409, 'INVALID_STATE', {
      en: 'This client has already been asked to pay.',
      fr: 'Une demande de paiement a déjà été envoyée à ce client.',
    });
  }
  const payer_phone_e164 = sale.payment_phone_e164;
  // The digits after +237 choose the wallet: 69 and 655 to 659 go to orange_money, and any other
  // number goes to mtn_momo. So +237 655… is orange_money and +237 650… is mtn_momo.
  const provider = /^\+2376(9|5[5-9])/.test(payer_phone_e164) ? 'orange_money' : 'mtn_momo';
  initiate(box, createPayment(box, proposal, { key, provider, payer_phone_e164 }));
}

const REFUSED: Text = {
  en: 'The client refused the request on their phone.',
  fr: 'Le client a refusé la demande sur son téléphone.',
};

/** Where the sale stands: all of it is read from the application, its payment and its policy. */
export function saleRecord(box: Box, sale: Sale) {
  const { status, customer_id, policy_id, terms_snapshot } = proposalById(box, sale.proposal_id);
  const payment = paymentOf(box, sale);
  // There may be no commission for this application, in which case both commission fields below
  // are null.
  const line = commissionsOf(box, sale.partner_id).find(
    ({ proposal_id }) => proposal_id === sale.proposal_id,
  );
  // An application in any state but the three listed shows as QUOTED, even though it was approved
  // when the sale was made. The premium shown is the total, with tax and fee.
  return {
    id: sale.id,
    status: ['PAID', 'ISSUED', 'DECLINED'].includes(status) ? status : 'QUOTED',
    product: sale.product,
    premium_minor: terms_snapshot.total_minor,
    customer_name: clientOf(box, sale.partner_id, customer_id).full_name,
    payment_phone_e164: sale.payment_phone_e164,
    payment_status: paymentStatus(payment),
    payment_verified_at: payment?.status === 'SUCCEEDED' ? payment.updated_at : null,
    payment_failure_reason: payment?.status === 'FAILED' ? REFUSED : null,
    proposal_id: sale.proposal_id,
    policy_id,
    commission_minor: line?.amount_minor ?? null,
    commission_status: line?.status ?? null,
  };
}
