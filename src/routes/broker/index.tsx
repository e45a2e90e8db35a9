/*
 * Builds the broker's home from two constant tables and one dashboard load, all handed to the
 * shared portal home. The tables stay outside the component because they hold translation keys and
 * routes, not translated text, so they do not depend on the language.
 */
import { BrokerApi } from '@/core/api/broker';
import { useTranslation } from '@/i18n/useTranslation';
import { type HomeTile, PortalHome } from '@/partner/PortalHome';
import { brokerTabs } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';

/**
 * Each key is a literal figure name, so its spelling, spaces and brackets matter to whatever looks
 * it up. A link can carry a filter in its query: the outstanding commission opens the ledger with
 * f_lifecycle=unpaid, which that screen turns into its starting filters.
 */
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

/**
 * Position gives each entry its meaning: route, icon, title key, subtitle key.
 */
const TILES: readonly HomeTile[] = [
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
  return (
    <PortalHome
      portal="broker"
      tabs={brokerTabs}
      title={t('brMobileOffice')}
      subtitle={t('brMobileOfficeSubtitle')}
      dashboard={useLoad(BrokerApi.dashboard)}
      figures={FIGURES}
      tiles={TILES}
    />
  );
}
