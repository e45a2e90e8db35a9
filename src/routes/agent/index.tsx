import { AgentApi } from '@/core/api/agent';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { OfflineQueueNudge } from '@/partner/agent/OfflineQueueNudge';
import { KpiGrid } from '@/partner/KpiGrid';
import { PortalHeader } from '@/runtime/portal/PortalHeader';
import { PortalScreen } from '@/runtime/portal/PortalScreen';
import { agentTabs } from '@/runtime/portal/portalTabs';
import { WorkspaceMenu } from '@/runtime/portal/WorkspaceMenu';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import type { IconName } from '@/ui/kit/iconPaths';

const FIGURES = {
  Clients: { label: 'kpiClients', href: '/agent/clients' },
  'Active policies': { label: 'kpiActivePolicies', href: '/agent/policies' },
  'Renewals due': { label: 'kpiRenewalsDue', href: '/agent/renewals' },
  'Commission available': { label: 'kpiCommissionAvailable', href: '/agent/wallet' },
  'Commission pending': { label: 'kpiCommissionPending', href: '/agent/wallet' },
} as const;

const TILES: readonly (readonly [href: string, icon: IconName, label: CopyKey, subtitle: CopyKey])[] = [
  ['/search?role=agent', 'search', 'searchTitle', 'searchOpenSubtitle'],
  ['/agent/leads', 'user-plus', 'portalTab_Leads', 'agProspectsToFollow'],
  ['/agent/catalogue', 'store', 'catTitle', 'catMenuSubtitle'],
  ['/agent/quotes', 'signature', 'agQuotes', 'agQuotesPrepared'],
  ['/agent/clients', 'contact', 'portalTab_Customers', 'agOriginProtectedClients'],
  ['/agent/policies', 'file-text', 'policies', 'agClientsCover'],
  ['/agent/proposals', 'signature', 'ptProposals', 'ptProposalsSubtitle'],
  ['/agent/claims', 'shield-alert', 'claims', 'ptClaimsSubtitle'],
  ['/agent/renewals', 'refresh-cw', 'notifPref_renewals', 'agPoliciesDueSoon'],
  ['/agent/wallet', 'circle-dollar-sign', 'agCommissions', 'agEarningsWithdrawals'],
  ['/agent/sales/new', 'shopping-bag', 'agNewSale', 'agQuoteAndRequest'],
  ['/agent/onboarding', 'shield-check', 'agVerification', 'agIdentityMandate'],
  ['/agent/offline', 'cloud-upload', 'agOfflineActivity', 'agReviewRetry'],
  ['/agent/account', 'circle-user-round', 'account', 'agProfileSecurity'],
];

export default function AgentHome() {
  const { t } = useTranslation();
  const dashboard = useLoad(AgentApi.dashboard, [], ['clients', 'commissions', 'policies', 'withdrawals']);
  return (
    <PortalScreen tabs={agentTabs} onRefresh={dashboard.reload}>
      <PortalHeader portal="agent" title={t('agFieldDesk')} subtitle={t('agFieldDeskSubtitle')} />
      <OfflineQueueNudge />
      <StatePanel
        {...dashboard}
        loadingLabel={t('agLoadingDashboard')}
        isEmpty={({ metrics }) => !metrics?.length}
        emptyTitle={t('agNoActivity')}
        emptyMessage={t('agNoActivityBody')}
      >
        {({ metrics }) => <KpiGrid metrics={metrics ?? []} routes={FIGURES} />}
      </StatePanel>
      <WorkspaceMenu
        items={TILES.map(([href, icon, label, subtitle]) => ({
          href,
          icon,
          label: t(label),
          subtitle: t(subtitle),
        }))}
      />
    </PortalScreen>
  );
}
