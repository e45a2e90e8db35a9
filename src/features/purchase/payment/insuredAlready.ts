import type { PolicyRecord } from '@/core/api/policies';
import { DAY_MS } from '@/core/domain/dates';
import { policyLine } from '@/core/domain/policyDisplay';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { policyStatusInfo, statusCode } from '@/core/domain/statuses';
import type { Cover } from '@/core/purchase/sameCover';
import { insuredObjectLabel } from '../insuredObject';
import { isSamePlate, mayBeSameRisk } from './mayInsureSame';

/** So long before the end of a policy people see to what follows it. */
const CHANGEOVER_MS = 30 * DAY_MS;

type Term = Pick<PolicyRecord, 'coverage_starts_at' | 'coverage_ends_at'> | null | undefined;
const startOf = (term: Term) => Date.parse(term?.coverage_starts_at ?? '');
const endOf = (term: Term) => Date.parse(term?.coverage_ends_at ?? '');

/** What a policy insures, in the words of an application. */
function asApplication(policy: PolicyRecord): ProposalRecord {
  const { id, terms_snapshot, proposal, risk_asset, insured_object: named } = policy;
  const facts = terms_snapshot?.risk_facts ?? proposal?.offer?.quote?.risk_facts;
  const object = typeof named === 'string' ? null : named;
  const plate = risk_asset?.registration_number || object?.registration_number;
  return {
    id,
    line_code: policyLine(policy) || terms_snapshot?.line_code,
    risk_summary: insuredObjectLabel(policy, facts),
    offer: { id, quote: { risk_facts: plate ? { ...facts, registration_number: plate } : facts } },
  };
}

/** Also one whose status is not known: to ask once too often costs nobody anything. */
const isPaidFor = ({ status }: PolicyRecord) =>
  ['active', 'pending'].includes(policyStatusInfo(status).bucket) && statusCode(status) !== 'PENDING_PAYMENT';

/**
 * The policies that cover already what somebody is about to pay for, whoever sold them; first the one that lasts
 * longest. `cover` is what this phone knows of the application: which policy it renews, if it does.
 */
export function insuredAlready(
  wanted: ProposalRecord,
  policies: readonly PolicyRecord[],
  cover?: Pick<Cover, 'policyId' | 'policyEnd'> | null,
): readonly PolicyRecord[] {
  const { terms_snapshot: terms } = wanted;
  const renewedId = cover?.policyId;
  // Only the phone that made it knows that an application is a renewal; on others its first day tells.
  const goesOnFrom = (policy: PolicyRecord) =>
    Math.abs(endOf(policy) - startOf(terms)) <= DAY_MS && mayBeSameRisk(wanted, asApplication(policy));
  const renewed = policies.find((policy) => (renewedId ? policy.id === renewedId : goesOnFrom(policy)));
  const start = startOf(terms) || endOf(renewed) || Date.now();

  // A policy without dates may overlap: no comparison with them holds.
  const overlapsBy = (ms: number, policy: PolicyRecord) =>
    !(endOf(policy) <= start + ms || startOf(policy) >= endOf(terms) - DAY_MS);

  /** Only the plate tells: people insure a second home, and go on another trip. */
  const isBought = (policy: PolicyRecord) =>
    isSamePlate(wanted, asApplication(policy)) &&
    overlapsBy(CHANGEOVER_MS, policy) &&
    statusCode(policy.status) !== 'CANCELLATION_PENDING';

  const isRenewed = (policy: PolicyRecord) => {
    // Its own end has moved since the price was asked for, or since the app last heard of it.
    if (policy === renewed) return endOf(policy) > Date.parse(cover?.policyEnd ?? '') + CHANGEOVER_MS;
    const insured = renewed ? asApplication(renewed) : wanted;
    const next = asApplication(policy);
    const isOlder = startOf(policy) < (endOf(renewed) || start) - CHANGEOVER_MS;
    const isSame = isSamePlate(insured, next) || (!isOlder && mayBeSameRisk(insured, next));
    return isSame && overlapsBy(DAY_MS, policy);
  };

  return policies
    .filter(isPaidFor)
    .filter(renewed || renewedId ? isRenewed : isBought)
    .sort((a, b) => (endOf(b) || Infinity) - (endOf(a) || Infinity));
}
