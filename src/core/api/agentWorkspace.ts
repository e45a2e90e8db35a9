/*
 * Adds leads, new clients and a commission ledger to the agent's share of `PartnerBook`. The
 * ledger joins two sources, the commissions of `AgentApi` and the policies of the book, through
 * `withPolicyFacts`.
 */
import { api, apiList } from '../request';
import { AgentApi, type PortfolioClient } from './agent';
import { patch, path, post } from './calls';
import type { LeadRecord } from './leads';
import { PartnerBook, withPolicyFacts } from './partnerBook';

export interface NewClient {
  full_name: string;
  phone_e164: string;
  city?: string;
  /**
   * The literal type true means that a client without confirmed consent does not compile.
   */
  consent_confirmed: true;
}

/**
 * A change of status has to state `lost_reason` as well, with null when there is none.
 */
type LeadChanges = { status: string; lost_reason: string | null } | { notes: string };

/**
 * Spread first into the object below, so a method of the same name written there would replace the
 * book's.
 */
const book = PartnerBook.agent;

/** What an agent works with, beside what `AgentApi` holds. */
export const AgentWorkspaceApi = {
  ...book,
  leads: () => apiList<LeadRecord>('/mobile/partner/agent/leads'),
  lead: (id: string) => api<LeadRecord>(path`/mobile/partner/agent/leads/${id}`),
  createLead: (lead: object) => post<LeadRecord>('/mobile/partner/agent/leads', lead, { changes: 'leads' }),
  updateLead: (id: string, changes: LeadChanges) =>
    patch<LeadRecord>(path`/mobile/partner/agent/leads/${id}`, changes, { changes: 'leads' }),
  convertLead: (id: string, consent: { consent_confirmed: true }) =>
    post<{ lead: LeadRecord; client: PortfolioClient }>(
      path`/mobile/partner/agent/leads/${id}/convert`,
      consent,
      { changes: ['leads', 'clients'] },
    ),
  createClient: (client: NewClient) =>
    post<PortfolioClient>('/mobile/partner/agent/clients', client, { changes: 'clients' }),
  // The status in the commission row wins, then that of the policy found for it, then null. The
  // producer is set to null on each row, whereas the broker's ledger takes it from the row.
  commissionLedger: () =>
    withPolicyFacts(AgentApi.commissions(), book.policies(), (row, policy) => ({
      policy_status: row.policy_status ?? policy?.status ?? null,
      producer_id: null,
      producer_name: null,
    })),
};
