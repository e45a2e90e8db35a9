/*
 * Holds the decisions that a person at the insurer takes. One path answers quote requests, with a
 * price by hand or a refusal; the other decides referred applications. Both check first that the
 * matter is still open and change nothing if it is not. An accepted price joins the offers of the
 * quote and also answers the request, while a verdict on a referral goes to the application
 * through decide.
 */
import type { Box } from '../box';
import { byId, Refusal } from '../http';
import { text } from '../text';
import type { Verdict } from './lines';
import { type Offer, offersFor } from './offers';
import { decide, isInReview, proposalById } from './proposals';
import { answerRequest, isOpenRequest, type QuoteRequest } from './quoteRequests';
import { joinOffer, quotes } from './quotes';
import type { Referral } from './referrals';

function checkOpen(request: QuoteRequest): void {
  if (isOpenRequest(request)) return;
  throw new Refusal(
    409,
    'STALE_RECORD',
    text(
      'This request has been answered or is too late.',
      'Cette demande a reçu sa réponse, ou son délai est passé.',
    ),
  );
}

export function startPricing(request: QuoteRequest): void {
  checkOpen(request);
  request.status = 'IN_PROGRESS';
}

type Answer = Pick<QuoteRequest['responses'][number], 'premium_breakdown' | 'conditions'> &
  Pick<Offer, 'premium_minor' | 'tax_minor' | 'fee_minor' | 'total_minor' | 'valid_until'>;

/**
 * The same sentence serves as the general detail and as the message for the one field at fault.
 */
const wrong = (code: string, field: string, detail: string) =>
  new Refusal(422, code, detail, { [field]: [detail] });

function checkSums(box: Box, answer: Answer): void {
  const { premium_minor, tax_minor, fee_minor, total_minor, valid_until, premium_breakdown } = answer;
  if (premium_minor + tax_minor + fee_minor !== total_minor) {
    throw wrong('PREMIUM_INCONSISTENT', 'total_minor', 'The total is not the sum of premium, tax and fee.');
  }
  // An empty breakdown is accepted. One that has lines must add up to the total, so tax and fee
  // need lines too, not just the premium.
  const lines = premium_breakdown.reduce((sum, { amount_minor }) => sum + amount_minor, 0);
  if (premium_breakdown.length > 0 && lines !== total_minor) {
    throw wrong('BREAKDOWN_INCONSISTENT', 'premium_breakdown', 'The lines do not add up to the total.');
  }
  // Written as a negation on purpose of NaN: an unreadable date fails the comparison and is
  // refused, where a test for "earlier or equal" would let it through.
  if (!(Date.parse(valid_until) > box.now())) {
    throw wrong('VALIDITY_IN_PAST', 'valid_until', 'An offer must be valid in the future.');
  }
}

/** The price that a person named joins the other offers of the quote. */
export function offerByHand(box: Box, request: QuoteRequest, answer: Answer): void {
  // Both checks run before the quote or the request is touched, so a refused answer leaves no
  // trace.
  checkOpen(request);
  checkSums(box, answer);
  const quote = byId(quotes(box), request.quote_id);
  // The offers are computed again to find this insurer's own, which supplies everything but the
  // price. If it is not among them, there is nothing to attach the price to.
  const priced = offersFor(box, quote.line_code, quote.risk_facts);
  const offer = priced.find(({ carrier_id }) => carrier_id === request.carrier_id);
  if (!offer)
    throw new Refusal(
      409,
      'PRODUCT_PAUSED',
      text('The sale of this product is paused.', 'La vente de ce produit est suspendue.'),
    );
  // Breakdown and conditions are split off because they belong to the answer, not to the offer.
  // The remaining price fields are spread last below, so they replace the computed ones.
  const { premium_breakdown, conditions, ...price } = answer;
  joinOffer(box, quote, { ...offer, ...price });
  answerRequest(box, request, 'OFFERED', {
    total_minor: price.total_minor,
    valid_until: price.valid_until,
    premium_breakdown,
    conditions,
  });
}

export function declineToPrice(box: Box, request: QuoteRequest, decline_reason_code: string): void {
  checkOpen(request);
  answerRequest(box, request, 'DECLINED', { decline_reason_code });
}

/** What a person may agree to alone; beyond it an administrator decides. */
const AUTHORITY_MINOR = 50_000_000;

/**
 * Maps the words of the decision to the verdicts of an application. A counteroffer is a possible
 * verdict elsewhere but cannot be chosen here.
 */
const VERDICTS = {
  APPROVE: 'APPROVED',
  MORE_INFORMATION: 'INFORMATION_REQUIRED',
  DECLINE: 'DECLINED',
} as const satisfies Record<string, Verdict>;

export const DECISIONS = Object.keys(VERDICTS) as (keyof typeof VERDICTS)[];

/** Those of applications that their customers took back wait no longer. */
export const awaitsDecision = (box: Box, { status, proposal_id }: Referral) =>
  status === 'PENDING_REVIEW' && isInReview(proposalById(box, proposal_id));

export function decideReferral(
  box: Box,
  referral: Referral,
  decision: keyof typeof VERDICTS,
  note: string,
  isAdmin: boolean,
): void {
  const proposal = proposalById(box, referral.proposal_id);
  // This comes before the check of authority, so a referral that no longer waits is reported as
  // such to everyone, whatever the premium.
  if (!awaitsDecision(box, referral)) {
    throw new Refusal(
      409,
      'STALE_RECORD',
      text('This referral has been decided.', 'Ce dossier est déjà décidé.'),
    );
  }
  // The total counts, with tax and fee. Exactly 50,000,000 in hundredths, or 500,000 francs, is
  // still within reach of someone who is no administrator.
  if (!isAdmin && proposal.terms_snapshot.total_minor > AUTHORITY_MINOR) {
    throw new Refusal(
      403,
      'AUTHORITY_EXCEEDED',
      text('This premium is beyond your authority.', 'Cette prime dépasse votre délégation.'),
    );
  }
  // The referral is not changed in this function; the verdict and the note are handed on with the
  // application.
  decide(box, proposal, VERDICTS[decision], note);
}
