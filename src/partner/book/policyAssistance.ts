import type { PartnerPolicy } from '@/core/api/partnerBook';
import { daysUntil } from '@/core/domain/dates';

const RENEWAL_WINDOW_DAYS = 60;

/** Also a cover that has just ended can be renewed, as long as the insurer keeps the policy open. */
export function isRenewable(
  { status, coverage_ends_at, customer_id }: PartnerPolicy,
  canAssist: boolean,
  now?: number,
): boolean {
  const days = daysUntil(coverage_ends_at, now);
  const isOpen = status === 'ACTIVE' || status === 'EXPIRING';
  return isOpen && canAssist && Boolean(customer_id) && days !== null && days <= RENEWAL_WINDOW_DAYS;
}

export const isClaimable = (
  { status, party_id }: PartnerPolicy,
  canAssist: boolean,
  canReportClaim: boolean,
): boolean => status === 'ACTIVE' && (canReportClaim || (canAssist && Boolean(party_id)));
