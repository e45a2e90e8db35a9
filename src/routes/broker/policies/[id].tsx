/*
 * Sets up PartnerPolicyDetail for the broker portal: useMayFileClaims decides about claims, and
 * commissions come from the broker's loader.
 */
import { PartnerPolicyDetail } from '@/partner/book/PartnerPolicyDetail';
import { brokerCommissions } from '@/partner/broker/ledger';
import { useMayFileClaims } from '@/partner/broker/useMayFileClaims';

export default function BrokerPolicyDetail() {
  return (
    <PartnerPolicyDetail
      portal="broker"
      canReportClaim={useMayFileClaims()}
      loadCommissions={brokerCommissions}
    />
  );
}
