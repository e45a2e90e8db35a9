/*
 * Serves leads through two sets of routes: one for the activities of an agent's leads, one for the
 * whole work of a broker's firm. Both share the same activity types, so an entry looks alike on
 * either side. All writes name `leads` as changed.
 */
import type { SentList } from '../domain/json';
import { api, apiList } from '../request';
import { path, post } from './calls';

export interface LeadRecord {
  id: string;
  full_name?: string | null;
  phone_e164?: string | null;
  city?: string | null;
  product_interest?: string | null;
  status?: string | null;
  /** The stages that the server allows next. */
  next_statuses?: SentList<string>;
  lost_reason?: string | null;
  notes?: string | null;
  source?: string | null;
  /** The firm that owns the lead, and who of it looks after them. */
  partner_id?: string | null;
  assigned_user_id?: string | null;
  converted_customer_id?: string | null;
  created_at?: string | null;
  activities?: SentList<LeadActivityEntry>;
}

/** As a broker's firm writes down somebody new. */
export interface NewLead {
  full_name: string;
  phone_e164: string;
  city?: string | undefined;
  product_interest?: string | undefined;
  notes?: string | undefined;
  source: 'BROKER';
}

export interface LeadActivityEntry {
  id: string;
  entry_type?: string | null;
  body?: string | null;
  follow_up_at?: string | null;
  created_at?: string | null;
}

export interface NewLeadActivity {
  entry_type: string;
  body: string;
  /**
   * Required but nullable: the caller has to say null when no follow-up is planned.
   */
  follow_up_at: string | null;
}

/** What happened with a lead of an agent. */
export const LeadActivityApi = {
  agentList: (leadId: string) =>
    apiList<LeadActivityEntry>(path`/mobile/partner/agent/leads/${leadId}/activities`),
  agentAdd: (leadId: string, entry: NewLeadActivity) =>
    post<LeadActivityEntry>(path`/mobile/partner/agent/leads/${leadId}/activities`, entry, {
      changes: 'leads',
    }),
};

/** The leads of a broker's firm. */
export const LeadDirectoryApi = {
  // The default lets the list be asked for without any argument. Empty filters are skipped like
  // missing ones.
  list({ status, q }: { status?: string; q?: string } = {}) {
    const query = new URLSearchParams();
    if (status) query.append('status', status);
    if (q) query.append('q', q);
    // `URLSearchParams` has already encoded the values, so they go in as they are. Status 'NEW'
    // with q 'a b' gives `?status=NEW&q=a+b`; without filters the text is empty and no question
    // mark is added.
    return apiList<LeadRecord>(`/crm/leads${String(query) && `?${query}`}`);
  },
  show: (id: string) => api<LeadRecord>(path`/crm/leads/${id}`),
  create: (lead: NewLead) => post<LeadRecord>('/crm/leads', lead, { changes: 'leads' }),
  // An empty reason becomes undefined. The status should be one of the lead's `next_statuses`,
  // which is not checked here.
  transition: (id: string, status: string, lost_reason?: string) =>
    post<LeadRecord>(
      path`/crm/leads/${id}/transitions`,
      { status, lost_reason: lost_reason || undefined },
      { changes: 'leads' },
    ),
  addActivity: (id: string, entry: NewLeadActivity) =>
    post<LeadActivityEntry>(path`/crm/leads/${id}/activities`, entry, { changes: 'leads' }),
  // The assignment is sent just as given, so the caller decides which of its fields are present.
  assign: (id: string, assignment: { partner_id?: string; assigned_user_id?: string; reason?: string }) =>
    post<LeadRecord>(path`/crm/leads/${id}/assign`, assignment, { changes: 'leads' }),
};
