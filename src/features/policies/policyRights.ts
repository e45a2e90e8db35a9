/*
 * Derives from the status what may be done with a policy, then lets allowedAction settle each
 * right with the record's own list.
 */
import type { PolicyRecord } from '@/core/api/policies';
import { type PolicyStatusInfo, statusCode } from '@/core/domain/statuses';
import { allowedAction } from '@/runtime/capabilityRules';

/** What the customer may do with a policy. */
export function policyRights(policy: PolicyRecord, { bucket, claimable }: PolicyStatusInfo) {
  // The code is checked beside the bucket: a policy about to be cancelled must not be renewed,
  // whichever bucket holds it.
  const isRenewable =
    (bucket === 'active' || bucket === 'expired') && statusCode(policy.status) !== 'CANCELLATION_PENDING';
  return {
    renew: allowedAction(policy, 'renew', isRenewable),
    fileClaim: allowedAction(policy, 'file_claim', claimable),
    requestService: allowedAction(policy, 'request_service', true),
  };
}
