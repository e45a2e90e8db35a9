/*
 * Hands the broker's tabs to PortalNotifications, which draws the whole screen.
 */
import { PortalNotifications } from '@/partner/PortalNotifications';
import { brokerTabs } from '@/runtime/portal/portalTabs';

export default function BrokerNotifications() {
  return <PortalNotifications tabs={brokerTabs} />;
}
