import type { Box } from '../box';
import { customerName, partyOf } from './clients';
import type { Policy } from './policies';

/** A policy in the books of agents, brokers and insurers. Its number comes with the policy itself. */
export const policyRow = (box: Box, policy: Policy) => ({
  id: policy.id,
  policy_number: policy.issued_at ? policy.policy_number : null,
  status: policy.status,
  customer_id: policy.customer_id,
  customer_name: customerName(box, policy.customer_id),
  party_id: partyOf(policy.customer_id),
  carrier_id: policy.carrier_id,
  carrier_name: policy.carrier_name,
  line_code: policy.line_code,
  premium_minor: policy.premium_minor,
  coverage_starts_at: policy.coverage_starts_at,
  coverage_ends_at: policy.coverage_ends_at,
  issued_at: policy.issued_at,
});
