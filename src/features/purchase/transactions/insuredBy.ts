import type { PolicyRecord } from '@/core/api/policies';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { localized } from '@/core/domain/text';
import { insurerMark } from '@/features/insurers/insurerMark';

/** What somebody pays for: a policy, or what will become one. */
export type Insured = Pick<
  PolicyRecord,
  'product_name' | 'carrier_id' | 'carrier_name' | 'carrier' | 'carrier_logo_url' | 'policy_number'
>;

/** Names product and insurer while there is no policy yet. */
export function insuredBy(proposal: ProposalRecord, language: string): Insured {
  const { offer } = proposal;
  const { name, logoUrl } = insurerMark([], proposal, offer);
  return {
    product_name: proposal.product_name || localized(offer?.product?.name, language),
    carrier_id: offer?.carrier_id,
    carrier_name: name,
    carrier_logo_url: logoUrl,
  };
}
