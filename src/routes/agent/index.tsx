/*
 * Sets up the agent's home page on the shared portal home. The dashboard load supplies the
 * figures, and the two constant tables below decide where figures and tiles lead. The offline
 * queue nudge stands above them.
 */
import { AgentApi } from '@/core/api/agent';
import { useTranslation } from '@/i18n/useTranslation';
import { OfflineQueueNudge } from '@/partner/agent/OfflineQueueNudge';
import { type HomeTile, PortalHome } from '@/partner/PortalHome';
import { agentTabs } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';

/**
 * The keys are data, not display text: they have to match the names the dashboard uses, spaces and
 * capitals included. The visible wording comes from label, a translation key.
 */
const FIGURES = {
  Clients: { label: 'kpiClients', href: '/agent/clients' },
  'Active policies': { label: 'kpiActivePolicies', href: '/agent/policies' },
  'Renewals due': { label: 'kpiRenewalsDue', href: '/agent/renewals' },
  // These count all time, and the wallet opens on this month.
  'Commission available': { label: 'kpiCommissionAvailable', href: '/agent/wallet?f_period=any' },
  'Commission pending': { label: 'kpiCommissionPending', href: '/agent/wallet?f_period=any' },
} as const;

/**
 * Each tuple is read by position: route, icon, title key, subtitle key. The two keys are both
 * plain strings to a reader, so swapping them is easy to overlook. For example, the leads tile
 * opens /agent/leads and takes its title from portalTab_Leads.
 */
const TILES: readonly HomeTile[] = [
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
  return (
    <PortalHome
      portal="agent"
      tabs={agentTabs}
      title={t('agFieldDesk')}
      subtitle={t('agFieldDeskSubtitle')}
      above={<OfflineQueueNudge />}
      dashboard={useLoad(AgentApi.dashboard)}
      figures={FIGURES}
      tiles={TILES}
    />
  );
}
