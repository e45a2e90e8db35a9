import { CarrierApi } from '@/core/api/carrier';
import { useTranslation } from '@/i18n/useTranslation';
import { CARRIER_FIGURES, CARRIER_MENU, mayOpen } from '@/partner/carrier/modules';
import { KpiGrid } from '@/partner/KpiGrid';
import { useWorkspacePermissions } from '@/partner/permissions';
import { useCapabilities } from '@/runtime/capabilities';
import { PortalHeader } from '@/runtime/portal/PortalHeader';
import { PortalScreen } from '@/runtime/portal/PortalScreen';
import { carrierTabs } from '@/runtime/portal/portalTabs';
import { WorkspaceMenu } from '@/runtime/portal/WorkspaceMenu';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';

export default function CarrierHome() {
  const { t } = useTranslation();
  const permissions = useWorkspacePermissions();
  const capabilities = useCapabilities((state) => state.caps);
  const dashboard = useLoad(CarrierApi.dashboard, [], ['referrals', 'issuance', 'claims', 'policies']);
  const isOpen = ({ href }: { href: string }) => mayOpen(href, permissions, capabilities);
  const figures = Object.fromEntries(Object.entries(CARRIER_FIGURES).filter(([, figure]) => isOpen(figure)));

  return (
    <PortalScreen tabs={carrierTabs} onRefresh={dashboard.reload}>
      <PortalHeader portal="carrier" title={t('caOperations')} subtitle={t('caOperationsSubtitle')} />
      <StatePanel
        {...dashboard}
        isEmpty={({ metrics }) => !metrics?.length}
        loadingLabel={t('agLoadingDashboard')}
        emptyTitle={t('agNoActivity')}
        emptyMessage={t('agNoActivityBody')}
      >
        {({ metrics }) => <KpiGrid metrics={metrics ?? []} routes={figures} />}
      </StatePanel>
      <WorkspaceMenu
        items={CARRIER_MENU.filter(isOpen).map((item) => ({
          ...item,
          label: t(item.label),
          subtitle: t(item.subtitle),
        }))}
      />
    </PortalScreen>
  );
}
