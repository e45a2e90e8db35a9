import type { PartnerPolicy } from '@/core/api/partnerBook';
import { daysUntil } from '@/core/domain/dates';
import { policyStatusInfo } from '@/core/domain/statuses';
import { isSoldByAgents } from '@/partner/saleProducts';

export const RENEWAL_WINDOW_DAYS = 60;

/** Also a cover that has just ended can be renewed, as long as the insurer keeps the policy open. */
export function isRenewable(
  { status, coverage_ends_at, customer_id, line_code }: PartnerPolicy,
  canAssist: boolean,
  now?: number,
): boolean {
  const days = daysUntil(coverage_ends_at, now);
  const isOpen = status === 'ACTIVE' || status === 'EXPIRING';
  const maySell = canAssist && Boolean(customer_id) && isSoldByAgents(line_code);
  return isOpen && maySell && days !== null && days <= RENEWAL_WINDOW_DAYS;
}

/** A policy that was cancelled before its end has no renewal to count the days to. */
export function hasRenewal({ status, coverage_ends_at }: PartnerPolicy, now?: number): boolean {
  const isOver = ['cancelled', 'expired'].includes(policyStatusInfo(status).bucket);
  return !isOver || (daysUntil(coverage_ends_at, now) ?? 0) < 0;
}

export const isClaimable = (
  { status, party_id }: PartnerPolicy,
  canAssist: boolean,
  canReportClaim: boolean,
): boolean => policyStatusInfo(status).claimable && (canReportClaim || (canAssist && Boolean(party_id)));
