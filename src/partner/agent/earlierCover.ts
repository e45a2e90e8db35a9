import type { PartnerPolicy } from '@/core/api/partnerBook';
import { DAY_MS } from '@/core/domain/dates';
import { type LineFamily, lineFamily } from '@/core/domain/lines';
import { policyStatusInfo } from '@/core/domain/statuses';
import { isRenewable, RENEWAL_WINDOW_DAYS } from '../book/policyAssistance';

export interface EarlierCover {
  readonly policy: PartnerPolicy;
  /** It goes on where the policy ends that is to be renewed. */
  readonly isRenewal: boolean;
}

interface Wanted {
  readonly customerId: string;
  readonly line: LineFamily | undefined;
  readonly renewalOf?: string;
}

const endOf = ({ coverage_ends_at }: PartnerPolicy) => Date.parse(coverage_ends_at ?? '') || Infinity;

/**
 * People have two cars: what began long before the old cover's end, or begins where another one ends, is not its
 * renewal.
 */
function isRenewalOf(policy: PartnerPolicy, old: PartnerPolicy, all: readonly PartnerPolicy[]): boolean {
  const start = Date.parse(policy.coverage_starts_at ?? '');
  const isNextOf = (other: PartnerPolicy) => Math.abs(start - endOf(other)) <= DAY_MS;
  return (
    endOf(policy) > endOf(old) &&
    !(start < endOf(old) - RENEWAL_WINDOW_DAYS * DAY_MS) &&
    (isNextOf(old) || !all.some(isNextOf))
  );
}

/**
 * The cover that a client has of a line already, the one that lasts longest. To whoever renews a policy that is due,
 * only its renewal counts: a question that always comes is always answered with yes.
 */
export function earlierCover(
  policies: readonly PartnerPolicy[],
  { customerId, line, renewalOf }: Wanted,
  now?: number,
): EarlierCover | null {
  const ofLine = policies.filter(
    ({ customer_id, line_code }) => customer_id === customerId && lineFamily(line_code) === line,
  );
  const covers = ofLine.filter(
    ({ status }) => !['cancelled', 'expired'].includes(policyStatusInfo(status).bucket),
  );
  const due = covers.find((policy) => policy.id === renewalOf && isRenewable(policy, true, now));
  const [policy] = covers
    .filter((each) => !due || isRenewalOf(each, due, ofLine))
    .sort((a, b) => endOf(b) - endOf(a));
  return policy ? { policy, isRenewal: Boolean(due) } : null;
}
