import type { CopyKey } from '@/i18n/en';
import { type CapabilitySet, canUseCarrierModule } from '@/runtime/capabilityRules';
import { CARRIER_ROUTE_MODULE } from '@/runtime/carrierModules';
import type { IconName } from '@/ui/kit/iconPaths';

/** Whether somebody may open an address of the insurer's portal; those outside its modules are open to all. */
export function mayOpen(
  href: string,
  permissions: readonly string[] | null,
  capabilities?: CapabilitySet | null,
): boolean {
  const segment = href.split('/')[2] ?? '';
  const module = Object.hasOwn(CARRIER_ROUTE_MODULE, segment) ? CARRIER_ROUTE_MODULE[segment] : undefined;
  return !module || canUseCarrierModule(permissions, module, capabilities);
}

/** The dashboard's figures, under the names that the server gives them. */
export const CARRIER_FIGURES = {
  'Underwriting referrals': { label: 'kpiReferrals', href: '/carrier/referrals' },
  'Issuance queue': { label: 'kpiIssuanceQueue', href: '/carrier/issuance' },
  'Open claims': { label: 'kpiOpenClaims', href: '/carrier/claims' },
  'Policies in force': { label: 'kpiPoliciesInForce', href: '/carrier/policies' },
  'Settlements (net)': { label: 'kpiSettlementsNet', href: '/carrier/settlements' },
} as const satisfies Record<string, { label: CopyKey; href: string }>;

interface MenuItem {
  readonly label: CopyKey;
  readonly subtitle: CopyKey;
  readonly href: string;
  readonly icon: IconName;
}

const item = (href: string, icon: IconName, label: CopyKey, subtitle: CopyKey): MenuItem => ({
  href,
  icon,
  label,
  subtitle,
});

export const CARRIER_MENU: readonly MenuItem[] = [
  item('/search?role=carrier', 'search', 'searchTitle', 'searchOpenSubtitle'),
  item('/carrier/products', 'package', 'caProducts', 'caProductsTariffs'),
  item('/carrier/proposals', 'file-pen-line', 'caQuotesProposals', 'caProposalsForProducts'),
  item('/carrier/quote-requests', 'inbox', 'cqrTitle', 'cqrMenuSubtitle'),
  item('/carrier/referrals', 'clipboard-check', 'portalTab_Underwriting', 'caReferralsToDecide'),
  item('/carrier/issuance', 'file-check', 'caIssuance', 'caApproveRejectIssuance'),
  item('/carrier/policies', 'file-text', 'policies', 'caPoliciesInForce'),
  item('/carrier/claims', 'shield-alert', 'claims', 'caAcknowledgeDecide'),
  item('/carrier/payments', 'hand-coins', 'faqTopicPayments', 'caPremiumsReconciliation'),
  item('/carrier/partners', 'handshake', 'caDistributionPartners', 'caBrokersAgentsSelling'),
  item('/carrier/settlements', 'landmark', 'caSettlements', 'caPremiumSettlements'),
  item('/carrier/bordereaux', 'file-spreadsheet', 'caBordereaux', 'caBrokerBordereaux'),
  item('/carrier/account', 'circle-user-round', 'account', 'agProfileSecurity'),
];
