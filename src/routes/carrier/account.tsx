/*
 * Shows the shared portal account screen with the carrier tabs.
 */
import { PortalAccount } from '@/partner/account/PortalAccount';
import { carrierTabs } from '@/runtime/portal/portalTabs';

export default function CarrierAccount() {
  return <PortalAccount tabs={carrierTabs} />;
}
