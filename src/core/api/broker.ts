/*
 * Reads the book of a broker's firm and its commission accounts; switching a publication is the
 * only write. The dashboard, client and renewal types come from the agent's module. The book's
 * lists come through `apiList`, whereas statements are taken out of a plain answer by `rows` and
 * accruals are gathered page by page.
 */
import type { SentList } from '../domain/json';
import type { MinorAmount } from '../domain/purchaseRecords';
import { allPages, rows } from '../page';
import { api, apiList, apiPage } from '../request';
import type { PartnerDashboard, PortfolioClient, RenewalDue } from './agent';
import { patch, path } from './calls';

export interface BrokerClient extends PortfolioClient {
  /**
   * Declared only for the answer of `client`; the list from `clients` has the plain
   * `PortfolioClient` without these policies.
   */
  policies_detail?: SentList<{
    id: string;
    policy_number?: string | null;
    customer_name?: string | null;
    status?: string | null;
  }>;
}

/** A sale, under the id of the policy it led to. */
export interface ProductionEntry {
  id: string;
  policy_number?: string | null;
  customer_name?: string | null;
  carrier_name?: string | null;
  premium_minor?: MinorAmount;
  issued_at?: string | null;
  status?: string | null;
}

export interface Receivable {
  id: string;
  customer_name?: string | null;
  /**
   * Separate from `id`, unlike in `ProductionEntry`, where the id itself is that of the policy.
   */
  policy_id?: string | null;
  policy_number?: string | null;
  label?: string | null;
  amount_minor?: MinorAmount;
  due_at?: string | null;
  status?: string | null;
}

export interface ComplianceItem {
  id: string;
  label?: string | null;
  due_at?: string | null;
  severity?: string | null;
  status?: string | null;
}

export interface MarketplacePublication {
  id: string;
  product_name?: string | null;
  status?: string | null;
  channel?: string | null;
  submitted_at?: string | null;
}

export interface CommissionStatement {
  id: string;
  statement_number?: string | null;
  period_start?: string | null;
  period_end?: string | null;
  earned_minor?: MinorAmount;
  paid_minor?: MinorAmount;
  closing_balance_minor?: MinorAmount;
  currency?: string | null;
  status?: string | null;
}

export interface CommissionAccrual {
  id: string;
  amount_minor?: MinorAmount;
  status?: string | null;
  created_at?: string | null;
  earned_at?: string | null;
  vests_at?: string | null;
  available_at?: string | null;
  payable_at?: string | null;
  paid_at?: string | null;
  /**
   * The paid, clawed back and vested amounts come from the server beside `amount_minor`; nothing
   * here works them out or checks that they add up.
   */
  paid_minor?: MinorAmount;
  clawed_back_minor?: MinorAmount;
  vested_minor?: MinorAmount;
  rule_version?: string | null;
  source_type?: string | null;
  source_id?: string | null;
}

/** The book of the broker's firm. */
export const BrokerApi = {
  dashboard: () => api<PartnerDashboard>('/mobile/broker/dashboard'),
  clients: () => apiList<PortfolioClient>('/mobile/broker/clients'),
  client: (id: string) => api<BrokerClient>(path`/mobile/broker/clients/${id}`),
  production: () => apiList<ProductionEntry>('/mobile/broker/production'),
  renewals: () => apiList<RenewalDue>('/mobile/broker/renewals'),
  receivables: () => apiList<Receivable>('/mobile/broker/receivables'),
  compliance: () => apiList<ComplianceItem>('/mobile/broker/compliance'),
  publications: () => apiList<MarketplacePublication>('/mobile/broker/marketplace-publications'),
  // The body states the wanted position instead of asking for a flip. The caller therefore has to
  // know the current one, and sending the same call twice asks for the same result.
  togglePublication: (id: string, enabled: boolean) =>
    patch<MarketplacePublication>(
      path`/mobile/broker/marketplace-publications/${id}`,
      { enabled },
      { changes: 'publications' },
    ),
};

/**
 * Limits how many pages one reading of the accruals may fetch. With 14 pages on the server the
 * last 4 stay unread, so a sum over the result covers only what was fetched.
 */
const MAX_PAGES = 10;

/** What the insurers owe the broker's firm. */
export const BrokerFinanceApi = {
  // Gives the rows of the list; `BrokerWorkspaceApi.statement` reads a single statement by its id.
  statements: async () => rows<CommissionStatement>(await api('/mobile/broker/statements')),
  /** The latest of them, up to so many pages. */
  accruals: () =>
    allPages((page) => apiPage<CommissionAccrual>('/mobile/broker/commission-accruals', page), MAX_PAGES),
};
