import type { SentList } from '../domain/json';
import type { MinorAmount } from '../domain/purchaseRecords';
import type { LocalizedValue } from '../domain/text';
import { rows } from '../page';
import { api, apiList } from '../request';
import type { PartnerDashboard } from './agent';
import { path, post } from './calls';

export interface UnderwritingReferral {
  id: string;
  quote_id?: string | null;
  customer_name?: string | null;
  product?: LocalizedValue;
  /** Why the quote was referred. */
  reason?: string | null;
  status?: string | null;
  premium_minor?: MinorAmount;
  submitted_at?: string | null;
  decision_note?: string | null;
}

/** A case in one of the insurer's queues: a policy to issue or a claim to settle. */
export interface CarrierWorkItem {
  id: string;
  reference?: string | null;
  subject?: string | null;
  status?: string | null;
  stage?: string | null;
  priority?: string | null;
  submitted_at?: string | null;
  carrier_name?: string | null;
  /** What this person may do on a claim now. */
  actions?: SentList<string>;
  capabilities?: SentList<string>;
  approvals?: SentList<{
    role?: string | null;
    decision?: string | null;
    decided_at?: string | null;
    actor_name?: string | null;
  }>;
}

/** Lists carry the period and the net payable, the single record everything else. */
export interface PremiumSettlement {
  id: string;
  period?: string | null;
  net_payable_minor?: MinorAmount;
  status?: string | null;
  settlement_number?: string | null;
  net_amount_minor?: MinorAmount;
  period_start?: string | null;
  period_end?: string | null;
  submitted_at?: string | null;
  paid_at?: string | null;
  bank_reference?: string | null;
  items?: SentList<SettlementItem>;
}

export interface SettlementItem {
  id: string;
  net_due_minor?: MinorAmount;
  gross_premium_minor?: MinorAmount;
  commission_minor?: MinorAmount;
  status?: string | null;
}

export interface Bordereau {
  id: string;
  bordereau_number?: string | null;
  type?: string | null;
  status?: string | null;
  period_start?: string | null;
  period_end?: string | null;
  item_count?: number | null;
  gross_premium_minor?: MinorAmount;
  commission_minor?: MinorAmount;
  submitted_at?: string | null;
  carrier_reference?: string | null;
  rejection_reason?: string | null;
  /** Only on the single record. */
  items?: SentList<BordereauLine>;
}

export interface BordereauLine {
  id: string;
  transaction_type?: string | null;
  premium_minor?: MinorAmount;
  commission_minor?: MinorAmount;
  effective_at?: string | null;
}

/** The insurer's queues and figures. One claim is in `CarrierWorkspaceApi`, one settlement in `CarrierFinanceApi`. */
export const CarrierApi = {
  dashboard: () => api<PartnerDashboard>('/mobile/carrier/dashboard'),
  referrals: () => apiList<UnderwritingReferral>('/mobile/carrier/referrals'),
  referral: (id: string) => api<UnderwritingReferral>(path`/mobile/carrier/referrals/${id}`),
  decideReferral: (id: string, decision: string, note: string) =>
    post<UnderwritingReferral>(
      path`/mobile/carrier/referrals/${id}/decision`,
      { decision, note },
      { changes: ['referrals', 'proposals'] },
    ),
  issuance: () => apiList<CarrierWorkItem>('/mobile/carrier/issuance'),
  claims: () => apiList<CarrierWorkItem>('/mobile/carrier/claims'),
  settlements: () => apiList<PremiumSettlement>('/mobile/carrier/settlements'),
};

/** The insurer's settlements with partners, one by one, and its bordereaux. */
export const CarrierFinanceApi = {
  settlement: (id: string) => api<PremiumSettlement>(path`/mobile/carrier/settlements/${id}`),
  bordereaux: async () => rows<Bordereau>(await api('/mobile/carrier/bordereaux')),
  bordereau: (id: string) => api<Bordereau>(path`/mobile/carrier/bordereaux/${id}`),
};
