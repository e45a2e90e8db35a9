import { BrokerApi } from '@/core/api/broker';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { KpiGrid } from '@/partner/KpiGrid';
import { PortalHeader } from '@/runtime/portal/PortalHeader';
import { PortalScreen } from '@/runtime/portal/PortalScreen';
import { brokerTabs } from '@/runtime/portal/portalTabs';
import { WorkspaceMenu } from '@/runtime/portal/WorkspaceMenu';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import type { IconName } from '@/ui/kit/iconPaths';

const FIGURES = {
  Clients: { label: 'kpiClients', href: '/broker/clients' },
  'Policies in force': { label: 'kpiPoliciesInForce', href: '/broker/policies?f_status=ACTIVE' },
  'Premium written (12m)': { label: 'kpiPremiumWritten', href: '/broker/production' },
  'Commission outstanding': {
    label: 'kpiCommissionOutstanding',
    href: '/broker/commissions?f_lifecycle=unpaid',
  },
  'Renewals due': { label: 'kpiRenewalsDue', href: '/broker/renewals' },
  'Open compliance items': { label: 'kpiOpenCompliance', href: '/broker/compliance' },
} as const;

const TILES: readonly (readonly [href: string, icon: IconName, label: CopyKey, subtitle: CopyKey])[] = [
  ['/search?role=broker', 'search', 'searchTitle', 'searchOpenSubtitle'],
  ['/broker/leads', 'user-plus', 'brLeads', 'brLeadsSubtitle'],
  ['/broker/clients', 'contact', 'portalTab_Customers', 'brPrivateLedger'],
  ['/broker/production', 'book-open', 'brSales', 'brProductionRegister'],
  ['/broker/catalogue', 'store', 'catTitle', 'catMenuSubtitle'],
  ['/broker/quotes', 'signature', 'agQuotes', 'brQuotesForClients'],
  ['/broker/policies', 'file-text', 'policies', 'brPoliciesPlaced'],
  ['/broker/proposals', 'signature', 'ptProposals', 'ptProposalsSubtitle'],
  ['/broker/claims', 'shield-alert', 'claims', 'brClaimsOnBook'],
  ['/broker/staff', 'users', 'brStaff', 'brTeamInvitations'],
  ['/broker/commissions', 'circle-dollar-sign', 'agCommissions', 'brAccrualsStatements'],
  ['/broker/renewals', 'refresh-cw', 'notifPref_renewals', 'agPoliciesDueSoon'],
  ['/broker/receivables', 'receipt-text', 'brReceivables', 'brAmountsDue'],
  ['/broker/compliance', 'badge-check', 'brComplianceShort', 'brLicencesCases'],
  ['/broker/publications', 'shopping-bag', 'brPublications', 'brMarketplaceListings'],
  ['/broker/account', 'circle-user-round', 'account', 'agProfileSecurity'],
];

export default function BrokerHome() {
  const { t } = useTranslation();
  const dashboard = useLoad(BrokerApi.dashboard, [], ['clients', 'policies', 'commissions']);
  return (
    <PortalScreen tabs={brokerTabs} onRefresh={dashboard.reload}>
      <PortalHeader portal="broker" title={t('brMobileOffice')} subtitle={t('brMobileOfficeSubtitle')} />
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
