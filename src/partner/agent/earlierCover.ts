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

/** A cover that began long before the other one's end is not its renewal: people have two cars. */
const isRenewalOf = (policy: PartnerPolicy, old: PartnerPolicy) =>
  endOf(policy) > endOf(old) &&
  !(Date.parse(policy.coverage_starts_at ?? '') < endOf(old) - RENEWAL_WINDOW_DAYS * DAY_MS);

/**
 * The cover that a client has of a line already, the one that lasts longest. To whoever renews a policy that is due,
 * only its renewal counts: a question that always comes is always answered with yes.
 */
export function earlierCover(
  policies: readonly PartnerPolicy[],
  { customerId, line, renewalOf }: Wanted,
  now?: number,
): EarlierCover | null {
  const covers = policies.filter(
    ({ customer_id, line_code, status }) =>
      customer_id === customerId &&
      lineFamily(line_code) === line &&
      !['cancelled', 'expired'].includes(policyStatusInfo(status).bucket),
  );
  const due = covers.find((policy) => policy.id === renewalOf && isRenewable(policy, true, now));
  const [policy] = covers
    .filter((each) => !due || isRenewalOf(each, due))
    .sort((a, b) => endOf(b) - endOf(a));
  return policy ? { policy, isRenewal: Boolean(due) } : null;
}
