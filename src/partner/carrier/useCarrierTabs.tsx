import { roleToPortal } from '@/core/portals';
import { useSession } from '@/core/session';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import { carrierTabs } from '@/runtime/portal/portalTabs';

/** For a list among the insurer's tabs. The back office reads it too: it comes from its own home and goes back. */
export function useCarrierTabs() {
  const isInsurer = useSession(
    ({ activeWorkspace }) => roleToPortal(activeWorkspace?.role_code) === 'carrier',
  );
  return isInsurer ? { back: false, bar: <PortalTabBar tabs={carrierTabs} /> } : {};
}
