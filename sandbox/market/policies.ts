/*
 * Turns a proposal into a policy and then lets time age that policy. A proposal without a renewal
 * link gets its own record, built from the proposal's frozen terms, while a renewal rewrites the
 * existing record in place. Both paths store the policy id on the proposal, move it to ISSUED,
 * notify the customer and set timers for the end of cover. The timers carry just an id, so they
 * look the policy up again in the shared list and check its current end date and status before
 * changing anything.
 */
import { task } from '../agenda';
import { type Box, slice } from '../box';
import { byId } from '../http';
import { dayOf, type Text } from '../text';
import { prepareDelivery } from './deliveries';
import { notify } from './notifications';
import { numbered } from './numbered';
import { moveTo, type Proposal } from './proposals';
import { riskLabel } from './riskLabel';
import type { Facts } from './tariff';

export type PolicyStatus =
  | 'ACTIVE'
  | 'EXPIRING'
  | 'ENDORSEMENT_PENDING'
  | 'CANCELLATION_PENDING'
  | 'PENDING_PAYMENT'
  | 'PAID_PENDING_ISSUANCE'
  | 'SUSPENDED'
  | 'CANCELLED'
  | 'EXPIRED'
  | 'LAPSED';

export interface Policy {
  readonly id: string;
  readonly customer_id: string;
  readonly proposal_id: string | null;
  status: PolicyStatus;
  readonly policy_number: string;
  certificate_number: string | null;
  product_name: Text;
  readonly line_code: string;
  carrier_id: string;
  carrier_name: string;
  carrier_logo_url: string;
  readonly coverage_starts_at: string;
  /**
   * A renewal moves this date, and the timers compare against it when they fire, so it decides
   * whether an older timer still has any effect.
   */
  coverage_ends_at: string;
  issued_at: string | null;
  readonly created_at: string;
  premium_minor: number;
  /**
   * On renewal the total and the coverage are replaced, while the line and the risk facts stay as
   * they were when the policy was first written.
   */
  terms_snapshot: {
    readonly total_minor: number;
    readonly line_code: string;
    readonly coverage_snapshot: object;
    readonly risk_facts: Facts;
  };
  readonly risk_asset: { readonly label: string; readonly registration_number: string | null } | null;
  readonly insured_object: string | null;
}

export const policies = slice<Policy[]>('policies', () => []);

/** Also while a change or the end of it is asked for. */
export const isInForce = ({ status }: Policy) =>
  ['ACTIVE', 'EXPIRING', 'ENDORSEMENT_PENDING', 'CANCELLATION_PENDING'].includes(status);

export const policyById = (box: Box, id: string): Policy => byId(policies(box), id, 'Policy');

const DAY_MS = 86_400_000;
const EXPIRING_MS = 30 * DAY_MS;
/**
 * Every falsy value becomes null, so a missing or blank registration number is stored as null,
 * while a number such as 123 becomes '123'.
 */
const words = (value: unknown) => (value ? String(value) : null);

/** The contract that a paid application becomes. */
function write(box: Box, proposal: Proposal): Policy {
  const { terms_snapshot, offer, line_code, carrier_name, product_name, carrier_logo_url } = proposal;
  const { total_minor, coverage_snapshot, coverage_starts_at, coverage_ends_at } = terms_snapshot;
  const { risk_facts } = offer.quote;
  const motor = line_code === 'MOTOR';
  const label = riskLabel(risk_facts);
  // The record starts unissued, without certificate number or issue time; issueNew fills these in
  // right after. The id reuses the proposal's own, with 'proposal' swapped for 'policy', so the
  // two can be matched by eye.
  const policy: Policy = {
    id: proposal.id.replace('proposal', 'policy'),
    customer_id: proposal.customer_id,
    proposal_id: proposal.id,
    status: 'PAID_PENDING_ISSUANCE',
    policy_number: numbered(box, 'POL', policies(box)),
    certificate_number: null,
    product_name,
    line_code,
    carrier_id: offer.carrier_id,
    carrier_name,
    carrier_logo_url,
    coverage_starts_at,
    coverage_ends_at,
    issued_at: null,
    created_at: box.time(),
    premium_minor: total_minor,
    terms_snapshot: { total_minor, line_code, coverage_snapshot, risk_facts },
    risk_asset: motor ? { label, registration_number: words(risk_facts.registration_number) } : null,
    insured_object: label || null,
  };
  policies(box).push(policy);
  return policy;
}

/** What a paid application leads to: a contract of its own, or another year of the one that it renews. */
export const issuePolicy = (box: Box, proposal: Proposal): Policy =>
  proposal.renews ? renewPolicy(box, proposal, proposal.renews.policy_id) : issueNew(box, proposal);

function issueNew(box: Box, proposal: Proposal): Policy {
  // Looking for a policy of this proposal first means that issuing twice reuses the same contract
  // and number instead of adding a second one.
  const policy = policies(box).find(({ proposal_id }) => proposal_id === proposal.id) ?? write(box, proposal);
  const { product_name, line_code, policy_number } = policy;
  // The certificate keeps the policy's number with ATT in place of POL, so the two documents share
  // one sequence.
  const certificate_number = policy_number.replace('POL', 'ATT');
  Object.assign(policy, { status: 'ACTIVE', certificate_number, issued_at: box.time() });
  proposal.policy_id = policy.id;
  moveTo(box, proposal, 'ISSUED');
  notify(box, {
    customer_id: policy.customer_id,
    type: 'POLICY_ISSUED',
    severity: 'SUCCESS',
    title: { en: 'Your policy is ready', fr: 'Votre contrat est prêt' },
    body: { en: `${product_name.en} now protects you.`, fr: `${product_name.fr} vous protège désormais.` },
    path: `/policy/${policy.id}`,
  });
  // A delivery belongs to a new motor contract; the renewal path prepares none.
  if (line_code === 'MOTOR') prepareDelivery(box, policy);
  watchEnd(box, policy);
  return policy;
}

/** The policy stays the same one; whoever insures it from now on stands in it at once. */
function renewPolicy(box: Box, proposal: Proposal, id: string): Policy {
  const policy = policyById(box, id);
  const { terms_snapshot, offer, carrier_name, product_name, carrier_logo_url } = proposal;
  const { total_minor, coverage_snapshot, coverage_ends_at } = terms_snapshot;
  // Id, policy number, certificate, issue time and start of cover are left alone, so the cover
  // reads as one unbroken contract. Setting ACTIVE also brings back a policy that had already
  // turned EXPIRING or EXPIRED.
  Object.assign(policy, {
    status: 'ACTIVE',
    product_name,
    carrier_id: offer.carrier_id,
    carrier_name,
    carrier_logo_url,
    coverage_ends_at,
    premium_minor: total_minor,
    terms_snapshot: { ...policy.terms_snapshot, total_minor, coverage_snapshot },
  });
  proposal.policy_id = id;
  moveTo(box, proposal, 'ISSUED');
  const day = dayOf(coverage_ends_at);
  notify(box, {
    customer_id: policy.customer_id,
    type: 'POLICY_RENEWED',
    severity: 'SUCCESS',
    title: { en: 'Your policy is renewed', fr: 'Votre contrat est renouvelé' },
    body: {
      en: `${product_name.en} protects you until ${day}.`,
      fr: `${product_name.fr} vous protège jusqu'au ${day}.`,
    },
    path: `/policy/${id}`,
  });
  watchEnd(box, policy);
  return policy;
}

/**
 * Cover with more than 60 days left gets a warning timer 30 days before its end: with 365 days
 * left it fires after 335. A 45-day trip gets just the end timer and goes from ACTIVE straight to
 * EXPIRED.
 */
function watchEnd(box: Box, { id, coverage_ends_at }: Policy): void {
  const left = Date.parse(coverage_ends_at) - box.now();
  if (left > 2 * EXPIRING_MS) nearEndLater(box, left - EXPIRING_MS, id);
  endLater(box, left, id);
}

/**
 * After a renewal the timer of the old term still fires. It then finds an end date about a year
 * away, so isNear is false and the status stays ACTIVE.
 */
const nearEndLater = task('policy.nearEnd', (box, id) => {
  const policy = policyById(box, id);
  const isNear = Date.parse(policy.coverage_ends_at) <= box.now() + EXPIRING_MS;
  if (isNear && policy.status === 'ACTIVE') policy.status = 'EXPIRING';
});

/**
 * The date is checked again for the same reason as above. The status list keeps a policy that is,
 * say, CANCELLED or SUSPENDED from being overwritten with EXPIRED.
 */
const endLater = task('policy.end', (box, id) => {
  const policy = policyById(box, id);
  const isOver = Date.parse(policy.coverage_ends_at) <= box.now();
  if (isOver && ['ACTIVE', 'EXPIRING'].includes(policy.status)) policy.status = 'EXPIRED';
});
