/*
 * Holds the tables that describe each insurer module: the permission it needs, its route, its name
 * in the server's capabilities, its label and the back-office portals that may open it. There is
 * no logic here; the capability rules look up the permission, capability and portal tables to
 * decide who gets in. The spelling differs between tables, so a key of one must not be used for
 * another: the module 'quote_requests' has the route segment 'quote-requests' and the capability
 * 'quotes'.
 */
import type { Portal } from '@/core/portals';
import type { CopyKey } from '@/i18n/en';

/**
 * A new member does not compile until it has a permission, an address and a label. The route,
 * capability and portal tables do not insist: without a capability row the server cannot narrow
 * the module.
 */
export type CarrierModule =
  | 'products'
  | 'proposals'
  | 'quote_requests'
  | 'referrals'
  | 'issuance'
  | 'policies'
  | 'claims'
  | 'payments'
  | 'partners'
  | 'settlements'
  | 'bordereaux';

/** The order of this table is the order in which modules are listed. */
export const CARRIER_MODULE_PERMISSION: Readonly<Record<CarrierModule, string>> = {
  products: 'carrier.dashboard.read',
  proposals: 'carrier.referrals.read',
  quote_requests: 'carrier.quote_requests.view',
  referrals: 'carrier.referrals.read',
  issuance: 'carrier.issuance.read',
  policies: 'carrier.dashboard.read',
  claims: 'carrier.claims.read',
  payments: 'carrier.finance.read',
  partners: 'carrier.dashboard.read',
  settlements: 'carrier.finance.read',
  bordereaux: 'carrier.finance.read',
};

/** The second segment of an insurer route names its module. */
export const CARRIER_ROUTE_MODULE: Readonly<Record<string, CarrierModule>> = {
  products: 'products',
  proposals: 'proposals',
  'quote-requests': 'quote_requests',
  referrals: 'referrals',
  issuance: 'issuance',
  policies: 'policies',
  claims: 'claims',
  payments: 'payments',
  partners: 'partners',
  settlements: 'settlements',
  settlement: 'settlements',
  bordereaux: 'bordereaux',
};

/** Modules that the server's capabilities can narrow, under the name that they have there. */
export const CARRIER_MODULE_CAPABILITY: Readonly<Partial<Record<CarrierModule, string>>> = {
  proposals: 'proposals',
  quote_requests: 'quotes',
  referrals: 'referrals',
  issuance: 'issuance',
  policies: 'policies',
  claims: 'claims',
  payments: 'payments',
  settlements: 'settlements',
  bordereaux: 'bordereaux',
};

/**
 * The literal paths are kept as types, while satisfies still demands one for each module.
 */
export const CARRIER_MODULE_HREF = {
  products: '/carrier/products',
  proposals: '/carrier/proposals',
  quote_requests: '/carrier/quote-requests',
  referrals: '/carrier/referrals',
  issuance: '/carrier/issuance',
  policies: '/carrier/policies',
  claims: '/carrier/claims',
  payments: '/carrier/payments',
  partners: '/carrier/partners',
  settlements: '/carrier/settlements',
  bordereaux: '/carrier/bordereaux',
} as const satisfies Record<CarrierModule, string>;

/**
 * The values are keys into the translated texts, not texts to show.
 */
export const CARRIER_MODULE_LABEL: Readonly<Record<CarrierModule, CopyKey>> = {
  products: 'caProducts',
  proposals: 'caQuotesProposals',
  quote_requests: 'cqrTitle',
  referrals: 'portalTab_Underwriting',
  issuance: 'caIssuance',
  policies: 'policies',
  claims: 'claims',
  payments: 'faqTopicPayments',
  partners: 'caDistributionPartners',
  settlements: 'caSettlements',
  bordereaux: 'caBordereaux',
};

/** Insurer modules that a back-office portal may open. */
export const SPECIALIST_CARRIER_MODULES: Readonly<Partial<Record<Portal, readonly CarrierModule[]>>> = {
  finance: ['payments', 'settlements', 'bordereaux', 'issuance', 'policies'],
  claims: ['claims', 'policies'],
  compliance: ['partners', 'policies', 'bordereaux', 'issuance'],
};
