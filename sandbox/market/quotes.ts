/*
 * Runs a quote from draft through pricing to expiry. Rating either prices it at once or, when a
 * person is needed, sends requests to the insurers and lets their answers join as offers. Once
 * offered, two short timers move the lifecycle on to GENERATED and SENT, while a longer one
 * expires the quote. Each timer reads the quote again by id and acts just if its state still fits,
 * so acceptance, refusal or a new rating makes earlier timers harmless.
 */
import { task } from '../agenda';
import { type Box, slice } from '../box';
import { byId, Refusal } from '../http';
import { text } from '../text';
import { isByHand } from './byHand';
import { numbered } from './numbered';
import { type Offer, offersFor, renewalOffers } from './offers';
import { answerRequest, askInsurers, cancelRequests, isOpenRequest, requestsFor } from './quoteRequests';
import { type Facts, needsPerson } from './tariff';

const QUOTE_MS = 48 * 3_600_000;
const INSURER_ANSWER_MS = 20_000;
const PAPERWORK_MS = 15_000;

/** One term of a policy, known by its end, and the insurer who covers it. */
export interface Renewed {
  readonly policy_id: string;
  readonly carrier_id: string;
  readonly ends_at: string;
}

export interface Quote {
  readonly id: string;
  readonly quote_number: string;
  status: 'DRAFT' | 'OFFERED' | 'REFERRED' | 'ACCEPTED' | 'DECLINED' | 'CANCELLED' | 'EXPIRED';
  /**
   * Finer than status: while status stays OFFERED, this moves from CALCULATED through GENERATED to
   * SENT.
   */
  lifecycle_state:
    | 'DRAFT'
    | 'SUBMITTED'
    | 'CALCULATED'
    | 'GENERATED'
    | 'SENT'
    | 'VIEWED'
    | 'ACCEPTED'
    | 'DECLINED'
    | 'CANCELLED'
    | 'EXPIRED';
  readonly line_code: string;
  readonly customer_id: string;
  readonly party_id: string;
  readonly risk_facts: Facts;
  readonly risk_asset_id: string | null;
  /** The term of a policy that this quote renews. */
  readonly renews: Renewed | null;
  readonly created_at: string;
  expires_at: string;
  decline_reason_code: string | null;
  offers: Offer[];
}

export const quotes = slice<Quote[]>('quotes', () => []);

const quoteById = (box: Box, id: string): Quote => byId(quotes(box), id, 'Quote');

type NewQuote = Pick<Quote, 'line_code' | 'customer_id' | 'risk_facts'> &
  Partial<Pick<Quote, 'risk_asset_id' | 'renews'>>;

export function createQuote(box: Box, input: NewQuote): Quote {
  // The spread sits between defaults and generated fields: the input may override the two nulls
  // above it, but not the id, number or state below. No timer starts here; expiry is first
  // scheduled by rate.
  const quote: Quote = {
    risk_asset_id: null,
    renews: null,
    ...input,
    id: box.id('quote'),
    quote_number: numbered(box, 'DEV', quotes(box)),
    party_id: input.customer_id.replace('customer', 'party'),
    status: 'DRAFT',
    lifecycle_state: 'DRAFT',
    created_at: box.time(),
    expires_at: box.time(QUOTE_MS),
    decline_reason_code: null,
    offers: [],
  };
  quotes(box).push(quote);
  return quote;
}

export const isClosed = ({ status }: Quote) => ['DECLINED', 'CANCELLED'].includes(status);

/**
 * Open requests are cancelled with the quote, so a late insurer timer finds none to answer. The
 * changed fields are returned for the caller's use.
 */
export function decline(box: Box, quote: Quote, reason: string) {
  const changes = { status: 'DECLINED', lifecycle_state: 'DECLINED', decline_reason_code: reason } as const;
  Object.assign(quote, changes);
  cancelRequests(box, quote.id);
  return changes;
}

export function cancel(box: Box, quote: Quote): void {
  quote.status = 'CANCELLED';
  quote.lifecycle_state = 'CANCELLED';
  cancelRequests(box, quote.id);
}

/** Prices a quote, for the first time or again; what the computer may not price goes to the insurers. */
export function rate(box: Box, quote: Quote): void {
  if (isClosed(quote))
    throw new Refusal(409, 'QUOTE_CLOSED', text('This quote is closed.', 'Ce devis est clos.'));
  // Each rating gives a fresh 48 hours, also to a quote that had expired; just declined and
  // cancelled ones are refused.
  quote.expires_at = box.time(QUOTE_MS);
  expireLater(box, QUOTE_MS, quote.id);
  // A renewal skips the check for a person and is priced at once, with the current insurer's id
  // passed along.
  if (!quote.renews && needsPerson(quote.line_code, quote.risk_facts)) {
    quote.status = 'REFERRED';
    quote.lifecycle_state = 'SUBMITTED';
    // Old offers go before the insurers are asked, so that answers join an empty list and no
    // earlier price remains beside them.
    quote.offers = [];
    askInsurers(box, quote);
    answerLater(box, INSURER_ANSWER_MS, quote.id);
  } else {
    const { line_code, risk_facts, renews } = quote;
    quote.offers = renews
      ? renewalOffers(box, line_code, risk_facts, renews.carrier_id)
      : offersFor(box, line_code, risk_facts);
    beOffered(box, quote);
  }
}

function beOffered(box: Box, quote: Quote): void {
  quote.status = 'OFFERED';
  quote.lifecycle_state = 'CALCULATED';
  issueLater(box, PAPERWORK_MS, quote.id);
}

/** The answer to a request joins the others; it changes nothing about an offer that is already taken. */
export function joinOffer(box: Box, quote: Quote, offer: Offer): void {
  // One offer per insurer: a new answer replaces that insurer's earlier one and goes last.
  quote.offers = [...quote.offers.filter(({ carrier_id }) => carrier_id !== offer.carrier_id), offer];
  // The first answer takes the quote out of REFERRED; later ones just add offers, so the paperwork
  // timers start once and an ACCEPTED quote stays accepted.
  if (quote.status === 'REFERRED') beOffered(box, quote);
}

const answerLater = task('quote.answer', (box, id) => {
  const quote = quoteById(box, id);
  const offers = offersFor(box, quote.line_code, quote.risk_facts);
  // Requests answered or cancelled within the 20 seconds are no longer open and are skipped, as
  // are carriers that isByHand reports. An insurer without a computed offer declines; if all do,
  // the quote stays REFERRED until it expires.
  for (const request of requestsFor(box, id).filter(isOpenRequest)) {
    if (isByHand(box, request.carrier_id)) continue;
    const offer = offers.find(({ carrier_id }) => carrier_id === request.carrier_id);
    if (offer) {
      const { total_minor, valid_until } = offer;
      answerRequest(box, request, 'OFFERED', { total_minor, valid_until });
      joinOffer(box, quote, offer);
    } else answerRequest(box, request, 'DECLINED', { decline_reason_code: 'NO_CAPACITY' });
  }
});

const issueLater = task('quote.issue', (box, id) => {
  const quote = quoteById(box, id);
  // With 15 seconds per step, a quote offered at 0 is GENERATED at 15 and SENT at 30. If it is
  // accepted at 10, the state no longer matches and the chain stops.
  if (quote.lifecycle_state !== 'CALCULATED') return;
  quote.lifecycle_state = 'GENERATED';
  sendLater(box, PAPERWORK_MS, id);
});

const sendLater = task('quote.send', (box, id) => {
  const quote = quoteById(box, id);
  if (quote.lifecycle_state === 'GENERATED') quote.lifecycle_state = 'SENT';
});

const expireLater = task('quote.expire', (box, id) => {
  const quote = quoteById(box, id);
  // Rated at hour 0 and again at hour 10, a quote has two timers. The one at hour 48 sees a
  // deadline of 58 and returns; the one at 58 expires it, unless it was accepted or closed.
  if (Date.parse(quote.expires_at) > box.now() || isClosed(quote) || quote.status === 'ACCEPTED') return;
  quote.status = 'EXPIRED';
  quote.lifecycle_state = 'EXPIRED';
});
