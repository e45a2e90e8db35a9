import type { PolicyRecord } from '@/core/api/policies';
import { DAY_MS } from '@/core/domain/dates';
import { policyLine } from '@/core/domain/policyDisplay';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { policyStatusInfo, statusCode } from '@/core/domain/statuses';
import { insuredObjectLabel } from '../insuredObject';
import { isSamePlate, mayBeSameRisk } from './mayInsureSame';

/** So long before the end of a policy people see to what follows it. */
const CHANGEOVER_MS = 30 * DAY_MS;

const timeOf = (date: unknown) => Date.parse(String(date || ''));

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
 * The policy that covers already what somebody is about to pay for, whoever sold it; of several, the one that lasts
 * longest. Of a new purchase only the plate tells: people insure a second home, and go on another trip. `renewedId` is
 * the policy that the application renews.
 */
export function insuredAlready(
  wanted: ProposalRecord,
  policies: readonly PolicyRecord[],
  renewedId?: string | null,
): PolicyRecord | undefined {
  const renewed = policies.find(({ id }) => id === renewedId);
  const insured = renewed ? asApplication(renewed) : wanted;
  const { terms_snapshot: terms, offer } = wanted;
  const firstDay =
    terms?.coverage_starts_at || renewed?.coverage_ends_at || offer?.quote?.risk_facts?.start_date;
  const start = timeOf(firstDay) || Date.now();
  const end = timeOf(terms?.coverage_ends_at);
  const renewedEnd = timeOf(renewed?.coverage_ends_at) || start;

  const covers = (policy: PolicyRecord) => {
    const [from, until] = [timeOf(policy.coverage_starts_at), timeOf(policy.coverage_ends_at)];
    // What has no date may overlap: no comparison with it holds.
    const overlapsBy = (ms: number) => !(until <= start + ms || from >= end - DAY_MS);
    // The policy itself does only when it has been renewed since the price was asked for.
    if (policy.id === renewedId) return until > start + CHANGEOVER_MS;
    const application = asApplication(policy);
    const isSame = isSamePlate(insured, application);
    if (!renewedId)
      return isSame && overlapsBy(CHANGEOVER_MS) && statusCode(policy.status) !== 'CANCELLATION_PENDING';
    const follows = from >= renewedEnd - CHANGEOVER_MS && mayBeSameRisk(insured, application);
    return (isSame || follows) && overlapsBy(DAY_MS);
  };
  const endOf = ({ coverage_ends_at }: PolicyRecord) => timeOf(coverage_ends_at) || Infinity;
  return policies
    .filter((policy) => isPaidFor(policy) && covers(policy))
    .sort((a, b) => endOf(b) - endOf(a))[0];
}
