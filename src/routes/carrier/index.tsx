/*
 * Builds the carrier's home screen from a dashboard load, a set of figures and a menu of tiles.
 * Figures and tiles are both cut down to the destinations this user may open.
 */
import { CarrierApi } from '@/core/api/carrier';
import { useTranslation } from '@/i18n/useTranslation';
import { CARRIER_FIGURES, CARRIER_MENU, mayOpen } from '@/partner/carrier/modules';
import { PortalHome } from '@/partner/PortalHome';
import { useWorkspacePermissions } from '@/partner/permissions';
import { useCapabilities } from '@/runtime/capabilities';
import { carrierTabs } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';

export default function CarrierHome() {
  const { t } = useTranslation();
  const permissions = useWorkspacePermissions();
  const capabilities = useCapabilities((state) => state.caps);
  // One test serves both: figures keep their keys and are tested by their href field, menu entries
  // by their first element.
  const isOpen = (href: string) => mayOpen(href, permissions, capabilities);
  return (
    <PortalHome
      portal="carrier"
      tabs={carrierTabs}
      title={t('caOperations')}
      subtitle={t('caOperationsSubtitle')}
      dashboard={useLoad(CarrierApi.dashboard)}
      figures={Object.fromEntries(Object.entries(CARRIER_FIGURES).filter(([, { href }]) => isOpen(href)))}
      tiles={CARRIER_MENU.filter(([href]) => isOpen(href))}
    />
  );
}
