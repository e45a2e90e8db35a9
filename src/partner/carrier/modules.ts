/*
 * Holds the menu and the dashboard links of the insurer's portal, and decides whether an address
 * may be opened. The menu entries carry no rights of their own: a list is filtered by giving each
 * address to mayOpen, which finds the module behind it and asks the capability rules.
 */
import type { CopyKey } from '@/i18n/en';
import { type CapabilitySet, canUseCarrierModule } from '@/runtime/capabilityRules';
import { CARRIER_ROUTE_MODULE } from '@/runtime/carrierModules';
import type { HomeTile } from '../PortalHome';

/** Whether somebody may open an address of the insurer's portal; those outside its modules are open to all. */
export function mayOpen(
  href: string,
  permissions: readonly string[] | null,
  capabilities?: CapabilitySet | null,
): boolean {
  // '/carrier/claims' splits into '', 'carrier' and 'claims', so index 2 is the part after the
  // portal's name. '/search?role=carrier' has no such part and gives ''.
  const segment = href.split('/')[2] ?? '';
  // Asks for an own key, so that a segment such as 'constructor' does not find what each object
  // inherits.
  const module = Object.hasOwn(CARRIER_ROUTE_MODULE, segment) ? CARRIER_ROUTE_MODULE[segment] : undefined;
  // Without a module there is nothing to ask: the account page stays open to somebody with no
  // permissions.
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

/**
 * The address comes first, then the icon and the copy keys of title and subtitle. Filtering keeps
 * this order.
 */
export const CARRIER_MENU: readonly HomeTile[] = [
  ['/search?role=carrier', 'search', 'searchTitle', 'searchOpenSubtitle'],
  ['/carrier/products', 'package', 'caProducts', 'caProductsTariffs'],
  ['/carrier/proposals', 'file-pen-line', 'caQuotesProposals', 'caProposalsForProducts'],
  ['/carrier/quote-requests', 'inbox', 'cqrTitle', 'cqrMenuSubtitle'],
  ['/carrier/referrals', 'clipboard-check', 'portalTab_Underwriting', 'caReferralsToDecide'],
  ['/carrier/issuance', 'file-check', 'caIssuance', 'caApproveRejectIssuance'],
  ['/carrier/policies', 'file-text', 'policies', 'caPoliciesInForce'],
  ['/carrier/claims', 'shield-alert', 'claims', 'caAcknowledgeDecide'],
  ['/carrier/payments', 'hand-coins', 'faqTopicPayments', 'caPremiumsReconciliation'],
  ['/carrier/partners', 'handshake', 'caDistributionPartners', 'caBrokersAgentsSelling'],
  ['/carrier/settlements', 'landmark', 'caSettlements', 'caPremiumSettlements'],
  ['/carrier/bordereaux', 'file-spreadsheet', 'caBordereaux', 'caBrokerBordereaux'],
  ['/carrier/account', 'circle-user-round', 'account', 'agProfileSecurity'],
];
