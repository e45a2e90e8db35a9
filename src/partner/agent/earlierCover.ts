import type { PartnerPolicy } from '@/core/api/partnerBook';
import { DAY_MS, daysUntil } from '@/core/domain/dates';
import { type LineFamily, lineFamily } from '@/core/domain/lines';
import { policyStatusInfo } from '@/core/domain/statuses';
import { RENEWAL_WINDOW_DAYS } from '../book/policyAssistance';

export interface EarlierCover {
  readonly policy: PartnerPolicy;
  /** The policy that is due, where this one surely is its renewal. */
  readonly renews?: PartnerPolicy;
}

interface Kind {
  readonly customerId: string | undefined;
  readonly line: LineFamily | undefined;
}

/** Whether a policy would keep its client from being sold the same again, as one without a line may. */
export const isOfKind = ({ customer_id, line_code }: PartnerPolicy, { customerId, line }: Kind): boolean =>
  customer_id === customerId && (!line_code || lineFamily(line_code) === line);

const startOf = ({ coverage_starts_at }: PartnerPolicy) => Date.parse(coverage_starts_at ?? '');
const endOf = ({ coverage_ends_at }: PartnerPolicy) => Date.parse(coverage_ends_at ?? '') || Infinity;
const bucketOf = ({ status }: PartnerPolicy) => policyStatusInfo(status).bucket;

const goesOnFrom = (policy: PartnerPolicy, earlier: PartnerPolicy) =>
  Math.abs(startOf(policy) - endOf(earlier)) <= DAY_MS;

/**
 * People have two cars: what began long before the old cover's end, or goes on from such a cover, is not its renewal.
 * The rest may be, but only what goes on from the old cover itself surely is.
 */
function mayRenew(policy: PartnerPolicy, old: PartnerPolicy, all: readonly PartnerPolicy[]): boolean {
  const isBeside = (other: PartnerPolicy) => startOf(other) < endOf(old) - RENEWAL_WINDOW_DAYS * DAY_MS;
  return (
    endOf(policy) > endOf(old) &&
    !isBeside(policy) &&
    (goesOnFrom(policy, old) || !all.some((other) => isBeside(other) && goesOnFrom(policy, other)))
  );
}

/**
 * The policy that a client has of a line already, the one that lasts longest. To whoever renews a policy that is due,
 * or has just ended, only its renewal counts: a question that always comes is always answered with yes. `now` is the
 * server's time: on a phone whose clock is ahead, a policy that was just sold would seem to have ended.
 */
export function earlierCover(
  policies: readonly PartnerPolicy[],
  { renewalOf, ...kind }: Kind & { readonly renewalOf?: string },
  now?: number,
): EarlierCover | null {
  const ofLine = policies.filter((policy) => isOfKind(policy, kind));
  const due = ofLine.find(
    (each) =>
      each.id === renewalOf &&
      bucketOf(each) !== 'cancelled' &&
      (daysUntil(each.coverage_ends_at, now) ?? Infinity) <= RENEWAL_WINDOW_DAYS,
  );
  const [policy] = ofLine
    .filter((each) => !['cancelled', 'expired'].includes(bucketOf(each)))
    .filter((each) => now === undefined || endOf(each) > now)
    .filter((each) => !due || mayRenew(each, due, ofLine))
    .sort((a, b) => endOf(b) - endOf(a));
  if (!policy) return null;
  const isRenewal = due && policy.line_code && goesOnFrom(policy, due);
  return { policy, renews: isRenewal ? due : undefined };
}
