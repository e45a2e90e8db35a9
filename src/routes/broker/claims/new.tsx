/*
 * Runs the shared assisted claim screen with the broker's own policy loader.
 */
import { AssistedClaimScreen } from '@/partner/book/AssistedClaimScreen';
import { claimablePolicies } from '@/partner/broker/claimablePolicies';

export default function BrokerReportClaim() {
  return <AssistedClaimScreen portal="broker" loadPolicies={claimablePolicies} />;
}
