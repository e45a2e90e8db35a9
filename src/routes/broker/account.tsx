/*
 * Shows the shared account screen with the broker's tabs.
 */
import { PortalAccount } from '@/partner/account/PortalAccount';
import { brokerTabs } from '@/runtime/portal/portalTabs';

export default function BrokerAccount() {
  return <PortalAccount tabs={brokerTabs} />;
}
