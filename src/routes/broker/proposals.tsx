/*
 * Sets up PartnerProposalsScreen for the broker, with the broker's portal name, tabs and
 * commission loader.
 */
import { PartnerProposalsScreen } from '@/partner/book/PartnerProposalsScreen';
import { brokerCommissions } from '@/partner/broker/ledger';
import { brokerTabs } from '@/runtime/portal/portalTabs';

export default function BrokerProposals() {
  return <PartnerProposalsScreen portal="broker" tabs={brokerTabs} loadCommissions={brokerCommissions} />;
}
