/*
 * Shows the shared portal notifications screen with the carrier tabs.
 */
import { PortalNotifications } from '@/partner/PortalNotifications';
import { carrierTabs } from '@/runtime/portal/portalTabs';

export default function CarrierNotifications() {
  return <PortalNotifications tabs={carrierTabs} />;
}
