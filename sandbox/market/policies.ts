import { task } from '../agenda';
import { type Box, slice } from '../box';
import { byId } from '../http';
import type { Text } from '../text';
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
  readonly product_name: Text;
  readonly line_code: string;
  readonly carrier_id: string;
  readonly carrier_name: string;
  readonly carrier_logo_url: string;
  readonly coverage_starts_at: string;
  readonly coverage_ends_at: string;
  issued_at: string | null;
  readonly created_at: string;
  readonly premium_minor: number;
  readonly terms_snapshot: {
    readonly total_minor: number;
    readonly line_code: string;
    readonly coverage_snapshot: object;
    readonly risk_facts: Facts;
  };
  readonly risk_asset: { readonly label: string; readonly registration_number: string | null } | null;
  readonly insured_object: string | null;
}

export const policies = slice<Policy[]>('policies', () => []);

export const policyById = (box: Box, id: string): Policy => byId(policies(box), id, 'Policy');

const DAY_MS = 86_400_000;
const EXPIRING_MS = 30 * DAY_MS;
const words = (value: unknown) => (value ? String(value) : null);

/** The contract that a paid application becomes. */
function write(box: Box, proposal: Proposal): Policy {
  const { terms_snapshot, offer, line_code, carrier_name, product_name, carrier_logo_url } = proposal;
  const { total_minor, coverage_snapshot, coverage_starts_at, coverage_ends_at } = terms_snapshot;
  const { risk_facts } = offer.quote;
  const motor = line_code === 'MOTOR';
  const label = riskLabel(risk_facts);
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

export function issuePolicy(box: Box, proposal: Proposal): Policy {
  const policy = policies(box).find(({ proposal_id }) => proposal_id === proposal.id) ?? write(box, proposal);
  const { product_name, coverage_ends_at, policy_number } = policy;
  const certificate_number = policy_number.replace('POL', 'ATT');
  Object.assign(policy, { status: 'ACTIVE', certificate_number, issued_at: box.time() });
  proposal.policy_id = policy.id;
  moveTo(box, proposal, 'ISSUED');
  notify(box, {
    customer_id: policy.customer_id,
    type: 'POLICY_ISSUED',
    severity: 'SUCCESS',
    title: { en: 'Your policy is ready', fr: 'Votre police est prête' },
    body: { en: `${product_name.en} now protects you.`, fr: `${product_name.fr} vous protège désormais.` },
    path: `/policy/${policy.id}`,
  });

  const left = Date.parse(coverage_ends_at) - box.now();
  if (left > 2 * EXPIRING_MS) nearEndLater(box, left - EXPIRING_MS, policy.id);
  endLater(box, left, policy.id);
  return policy;
}

const nearEndLater = task('policy.nearEnd', (box, id) => {
  const policy = policyById(box, id);
  if (policy.status === 'ACTIVE') policy.status = 'EXPIRING';
});

const endLater = task('policy.end', (box, id) => {
  const policy = policyById(box, id);
  if (['ACTIVE', 'EXPIRING'].includes(policy.status)) policy.status = 'EXPIRED';
});
