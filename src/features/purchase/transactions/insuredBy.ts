import type { PolicyRecord } from '@/core/api/policies';
import { insurerName } from '@/core/domain/policyDisplay';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { localized } from '@/core/domain/text';
import { insurerMark } from '@/features/insurers/insurerMark';

/** What somebody pays for: a policy, or what will become one. */
export type Insured = Pick<
  PolicyRecord,
  | 'product_name'
  | 'carrier_id'
  | 'carrier_name'
  | 'carrier'
  | 'carrier_logo_url'
  | 'policy_number'
  | 'proposal_id'
>;

/**
 * Names product and insurer as they were applied for. `known`, such as the policy that came of it, may name another
 * insurer since a renewal.
 */
export function insuredBy(proposal: ProposalRecord, language: string, known?: Insured | null): Insured {
  const { offer } = proposal;
  const { name, logoUrl } = insurerMark([], proposal, offer);
  if (known && (!name || name === insurerName(known))) return known;
  return {
    product_name: proposal.product_name || localized(offer?.product?.name, language) || known?.product_name,
    carrier_id: offer?.carrier_id,
    carrier_name: name,
    carrier_logo_url: logoUrl,
    policy_number: known?.policy_number,
  };
}
