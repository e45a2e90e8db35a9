/*
 * Carries an application from an accepted offer to the point where a policy can be issued.
 * Accepting an offer withdraws the unpaid applications for other offers of the same quote, and
 * creating the application then freezes the offer's price, cover and dates. Answers or the line's
 * own rules may send it to review, which opens a referral and starts a timer; the timer or another
 * caller of decide settles it and tells the customer. Status drives the whole flow, so late timers
 * check it before acting.
 */
import { task } from '../agenda';
import { type Box, slice } from '../box';
import { byId, Refusal } from '../http';
import type { Text } from '../text';
import { text } from '../text';
import { isByHand } from './byHand';
import { lineOf, type Verdict } from './lines';
import { notify } from './notifications';
import { numbered } from './numbered';
import type { Offer } from './offers';
import { isClosed, type Quote, type Renewed } from './quotes';
import { closeReferral, refer } from './referrals';
import { riskLabel } from './riskLabel';
import type { Facts } from './tariff';

const REVIEW_MS = 20_000;
/**
 * Membership here is what makes an application replaceable: acceptOffer withdraws those in one of
 * these states. DECLINED, PAID, ISSUED and WITHDRAWN stay outside, so a new choice of offer leaves
 * them untouched.
 */
export const UNPAID = [
  'DISCLOSURES_PENDING',
  'DOCUMENTS_PENDING',
  'UNDER_REVIEW',
  'INFORMATION_REQUIRED',
  'RESUBMITTED',
  'COUNTEROFFERED',
  'APPROVED',
  'PAYMENT_PENDING',
] as const;

export type ProposalStatus = (typeof UNPAID)[number] | 'DECLINED' | 'PAID' | 'ISSUED' | 'WITHDRAWN';

export interface Proposal {
  readonly id: string;
  readonly proposal_number: string;
  status: ProposalStatus;
  readonly quote_id: string;
  readonly customer_id: string;
  readonly line_code: string;
  readonly product_name: Text;
  readonly carrier_name: string;
  readonly carrier_logo_url: string;
  readonly vehicle_label: string | null;
  readonly risk_summary: string | null;
  readonly offer_id: string;
  readonly quote_offer_id: string;
  readonly renews: Renewed | null;
  /**
   * A copy taken at creation, so later status changes or replacements among the quote's offers
   * don't reach it. It also carries the risk facts, which are needed when the policy is written.
   */
  readonly offer: Offer & { readonly quote: { readonly line_code: string; readonly risk_facts: Facts } };
  /**
   * Price and period are fixed when the application is created. A counteroffer puts its higher
   * total in its own field and leaves this one as it was.
   */
  readonly terms_snapshot: Pick<
    Offer,
    'premium_minor' | 'tax_minor' | 'fee_minor' | 'total_minor' | 'coverage_snapshot'
  > & { readonly offer_id: string; readonly coverage_starts_at: string; readonly coverage_ends_at: string };
  readonly required_documents: { code: string; name: Text; mandatory: boolean; status: string }[];
  readonly documents: {
    document_id: string;
    requirement_code: string;
    status: string;
    review_notes: string | null;
  }[];
  counteroffer: { total_minor: number; notes: Text } | null;
  underwriting_case: { decisions: { notes: Text }[] } | null;
  information_request: { message: Text; items: { code: string; description: Text }[] } | null;
  answers: Record<string, unknown>;
  /** What the person at the insurer will decide. */
  verdict: Verdict;
  /**
   * Null until issuing sets it; for a renewal it is then the id of the policy that already
   * existed.
   */
  policy_id: string | null;
  readonly created_at: string;
  updated_at: string;
  submitted_at: string | null;
}

export const proposals = slice<Proposal[]>('proposals', () => []);

export const proposalById = (box: Box, id: string): Proposal => byId(proposals(box), id, 'Application');

export const isUnpaid = ({ status }: Proposal) => (UNPAID as readonly string[]).includes(status);
export const isPaid = ({ status }: Proposal) => status === 'PAID' || status === 'ISSUED';

/**
 * Keeps updated_at in step with the status. The one direct status write, in the APPROVED decision,
 * comes right after a call to this, so the time is fresh there too.
 */
export function moveTo(box: Box, proposal: Proposal, status: ProposalStatus): void {
  proposal.status = status;
  proposal.updated_at = box.time();
}

/** Any offer of a quote may be taken until one is paid; the application made from the last one ends. */
export function acceptOffer(box: Box, quote: Quote, offerId: string): void {
  const offer = byId(quote.offers, offerId, 'Offer');
  // Payment is looked for across all applications of the quote, not just the one for this offer,
  // so one quote can't lead to two paid contracts.
  const earlier = proposals(box).filter(({ quote_id }) => quote_id === quote.id);
  if (earlier.some(isPaid)) {
    throw new Refusal(409, 'QUOTE_PAID', {
      en: 'An offer of this quote is already paid.',
      fr: 'Une offre de ce devis est déjà payée.',
    });
  }
  if (isClosed(quote))
    throw new Refusal(409, 'QUOTE_CLOSED', text('This quote is closed.', 'Ce devis est clos.'));
  // A renewal is held to the quote's own deadline by the clock. An accepted quote never turns
  // EXPIRED, so the status alone would let someone switch offers after that deadline.
  if (quote.renews && Date.parse(quote.expires_at) <= box.now()) {
    throw new Refusal(
      409,
      'QUOTE_EXPIRED',
      text(
        'This renewal quote has expired. Ask for a new one.',
        'Ce devis de renouvellement a expiré. Demandez-en un nouveau.',
      ),
    );
  }
  // Here the quote's status or the single offer's validity decides; one offer may have run out
  // while others of the same quote can still be taken.
  if (quote.status === 'EXPIRED' || Date.parse(offer.valid_until) <= box.now()) {
    throw new Refusal(422, 'OFFER_EXPIRED', {
      en: 'This offer has expired. Ask for a new price.',
      fr: 'Cette offre a expiré. Demandez un nouveau prix.',
    });
  }
  // An application for the very same offer survives, so accepting it again lets createProposal
  // return it with its answers and documents.
  for (const proposal of earlier) {
    if (isUnpaid(proposal) && proposal.offer_id !== offerId) moveTo(box, proposal, 'WITHDRAWN');
  }
  for (const each of quote.offers) each.status = each === offer ? 'ACCEPTED' : 'OFFERED';
  quote.status = 'ACCEPTED';
  quote.lifecycle_state = 'ACCEPTED';
}

/** One that begins on 29 February ends on 1 March. */
function yearAfter(start: number): number {
  // Working in UTC keeps the result independent of the server's time zone. setUTCFullYear returns
  // the new time in milliseconds, not a Date.
  const end = new Date(start);
  return end.setUTCFullYear(end.getUTCFullYear() + 1);
}

/**
 * A departure date wins over a start date, and a past or unreadable one becomes now. On 10 March,
 * a trip from 1 to 20 March is covered from 10 to 20 March. Without a return date, or with one
 * that isn't after the start, cover runs for a year; comparing with NaN is false, so a missing
 * date takes that path too.
 */
function coverPeriod(box: Box, { start_date, departure_date, return_date }: Facts) {
  const start = Date.parse(String(departure_date ?? start_date));
  const from = Number.isFinite(start) ? Math.max(start, box.now()) : box.now();
  const end = Date.parse(String(return_date));
  return {
    coverage_starts_at: new Date(from).toISOString(),
    coverage_ends_at: new Date(end > from ? end : yearAfter(from)).toISOString(),
  };
}

/** The year after the one that is renewed; from today when that one is over. */
function nextTerm(box: Box, { ends_at }: Renewed) {
  // Renewing on 10 May a term that ends on 1 June gives 1 June to 1 June of the next year, so no
  // paid days are lost. Renewing on 10 June starts on 10 June, so the gap isn't covered backwards.
  const start = Math.max(Date.parse(ends_at), box.now());
  return {
    coverage_starts_at: new Date(start).toISOString(),
    coverage_ends_at: new Date(yearAfter(start)).toISOString(),
  };
}

/** The application for an accepted offer; asked for again, it is the same one. */
export function createProposal(box: Box, quote: Quote, offer: Offer): Proposal {
  // A withdrawn application is not revived: returning to an earlier offer creates a new one with
  // fresh dates. A declined one is still found and returned.
  const known = proposals(box).find((each) => each.offer_id === offer.id && each.status !== 'WITHDRAWN');
  if (known) return known;

  const id = box.id('proposal');
  const { premium_minor, tax_minor, fee_minor, total_minor, coverage_snapshot, carrier, product } = offer;
  const line = lineOf(quote.line_code);
  const label = riskLabel(quote.risk_facts) || null;
  // A renewal starts APPROVED with no documents to supply, so it skips questions and review;
  // otherwise the line of business sets the first status.
  const proposal: Proposal = {
    id,
    proposal_number: numbered(box, 'PRO', proposals(box)),
    status: quote.renews ? 'APPROVED' : line.proposalStart,
    quote_id: quote.id,
    customer_id: quote.customer_id,
    line_code: line.code,
    product_name: product.name,
    carrier_name: carrier.party.display_name,
    carrier_logo_url: offer.carrier_logo_url,
    vehicle_label: line.code === 'MOTOR' ? label : null,
    risk_summary: label,
    offer_id: offer.id,
    quote_offer_id: offer.id,
    renews: quote.renews,
    offer: { ...offer, quote: { line_code: line.code, risk_facts: quote.risk_facts } },
    terms_snapshot: {
      premium_minor,
      tax_minor,
      fee_minor,
      total_minor,
      coverage_snapshot,
      offer_id: offer.id,
      ...(quote.renews ? nextTerm(box, quote.renews) : coverPeriod(box, quote.risk_facts)),
    },
    // For a renewal the insurer has them.
    required_documents: quote.renews
      ? []
      : line.documents.map((document) => ({ ...document, status: 'REQUIRED' })),
    documents: [],
    counteroffer: null,
    underwriting_case: null,
    information_request: null,
    answers: {},
    verdict: 'APPROVED',
    policy_id: null,
    created_at: box.time(),
    updated_at: box.time(),
    submitted_at: null,
  };
  proposals(box).push(proposal);
  // Lines that start in review have no answers to wait for, so the referral and the timer must
  // begin here. It runs after the push because the timer finds the application by id in the list.
  if (proposal.status === 'UNDER_REVIEW') review(box, proposal, CASE_BY_CASE);
  return proposal;
}

/**
 * A rejected document counts as missing again, an uploaded one does not, and optional ones never
 * hold an application up.
 */
export const missingDocuments = ({ required_documents }: Proposal) =>
  required_documents.filter(
    ({ mandatory, status }) => mandatory && ['REQUIRED', 'REJECTED'].includes(status),
  );

/**
 * The order is the ranking: submitAnswers compares positions, so moving an entry changes which
 * verdict wins.
 */
const GRAVITY: readonly Verdict[] = ['APPROVED', 'INFORMATION_REQUIRED', 'COUNTEROFFERED', 'DECLINED'];

/** All answers No: straight on. Any Yes: a person at the insurer decides by the gravest of them. */
export function submitAnswers(box: Box, proposal: Proposal): 'REFERRED' | ProposalStatus {
  // Just a strict true counts as Yes; an unanswered question or a text such as 'yes' is treated as
  // No.
  const yes = lineOf(proposal.line_code).questions.filter(({ id }) => proposal.answers[id] === true);
  proposal.submitted_at = box.time();
  if (yes.length === 0) {
    moveTo(box, proposal, missingDocuments(proposal).length > 0 ? 'DOCUMENTS_PENDING' : 'APPROVED');
    return proposal.status;
  }
  // Yes to one question worth INFORMATION_REQUIRED (1) and one worth DECLINED (3) gives the
  // maximum 3, so DECLINED. The early return above guarantees at least one entry; Math.max of
  // nothing would be -Infinity.
  proposal.verdict = GRAVITY[Math.max(...yes.map(({ verdict }) => GRAVITY.indexOf(verdict)))] ?? 'APPROVED';
  const ask = (language: 'en' | 'fr') => yes.map(({ text }) => text[language]).join(' ');
  review(box, proposal, { en: `Answered yes: ${ask('en')}`, fr: `A répondu oui : ${ask('fr')}` });
  // This word is for the caller; the application itself now holds UNDER_REVIEW.
  return 'REFERRED';
}

const CASE_BY_CASE = { en: 'Cover agreed case by case', fr: 'Assurance accordée au cas par cas' };
const PAPERS = { en: 'Documents to check', fr: 'Pièces à vérifier' };

/** Hands an application to the people of its insurer. */
export function review(
  box: Box,
  proposal: Proposal,
  reason: Text = PAPERS,
  status: 'UNDER_REVIEW' | 'RESUBMITTED' = 'UNDER_REVIEW',
) {
  // The status has to be a review status before the timer fires, since the timer ignores anything
  // else.
  moveTo(box, proposal, status);
  refer(box, proposal.id, reason);
  decideLater(box, REVIEW_MS, proposal.id);
}

export const isInReview = ({ status }: Proposal) => status === 'UNDER_REVIEW' || status === 'RESUBMITTED';

const decideLater = task('proposal.decide', (box, id) => {
  const proposal = proposalById(box, id);
  // An application withdrawn or decided in the meantime is left alone. For a carrier that isByHand
  // reports, the timer does nothing and the application waits for another call to decide.
  if (!isInReview(proposal) || isByHand(box, proposal.offer.carrier_id)) return;
  // A resubmission has already answered the first verdict. Without this line the stored one, for
  // example INFORMATION_REQUIRED, would be given again each time.
  if (proposal.status === 'RESUBMITTED') proposal.verdict = 'APPROVED';
  decide(box, proposal, proposal.verdict);
});

/** The insurer's answer to an application in review, in the words of whoever gave it. */
export function decide(box: Box, proposal: Proposal, verdict: Verdict, note: string | null = null): void {
  moveTo(box, proposal, verdict);
  closeReferral(box, proposal.id, verdict, note);
  // A requirement and the file sent for it carry separate statuses, so both lists are updated.
  // This happens whatever the verdict; files already REJECTED stay so.
  for (const document of [...proposal.required_documents, ...proposal.documents]) {
    if (document.status === 'UPLOADED') document.status = 'ACCEPTED';
  }
  // Must follow moveTo: approval may lower the status to DOCUMENTS_PENDING, which moveTo would
  // otherwise overwrite. A note exists in one language and is shown as it is in both.
  decisions[verdict](proposal, note ? { en: note, fr: note } : undefined);
  notify(box, {
    customer_id: proposal.customer_id,
    type: 'PROPOSAL_DECISION',
    severity: 'INFO',
    title: { en: 'The insurer has answered', fr: "L'assureur a répondu" },
    body: {
      en: `See where your application for ${proposal.product_name.en} stands.`,
      fr: `Voyez où en est votre demande pour ${proposal.product_name.fr}.`,
    },
    path: `/proposals/${proposal.id}`,
  });
}

const decisions: Readonly<Record<Verdict, (proposal: Proposal, note?: Text) => void>> = {
  APPROVED: (proposal) => {
    if (missingDocuments(proposal).length > 0) proposal.status = 'DOCUMENTS_PENDING';
  },
  INFORMATION_REQUIRED: (proposal, note) => {
    proposal.information_request = {
      message: note ?? {
        en: 'Please tell us more about your answers, so that we can decide.',
        fr: 'Merci de préciser vos réponses, pour que nous puissions décider.',
      },
      items: [
        {
          code: 'DETAILS',
          description: { en: 'What happened, and when?', fr: "Que s'est-il passé, et quand ?" },
        },
      ],
    };
  },
  COUNTEROFFERED: (proposal) => {
    const notes = {
      en: 'The premium is 25% higher because of your answers.',
      fr: 'Prime majorée de 25 % en raison de vos réponses.',
    };
    // Rounds to whole hundreds of minor units: 10,050 × 1.25 = 12,562.5, which becomes 12,600.
    const total_minor = Math.round((proposal.terms_snapshot.total_minor * 1.25) / 100) * 100;
    proposal.counteroffer = { total_minor, notes };
    proposal.underwriting_case = { decisions: [{ notes }] };
  },
  // Uses the same underwriting_case shape as a counteroffer, so the reason is read from one place
  // in both cases.
  DECLINED: (proposal, note) => {
    proposal.underwriting_case = {
      decisions: [
        {
          notes: note ?? {
            en: 'This risk is beyond what we can insure at the moment.',
            fr: 'Ce risque dépasse ce que nous pouvons assurer pour le moment.',
          },
        },
      ],
    };
  },
};
