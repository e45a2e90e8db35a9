/*
 * Covers a customer's claim from its creation through incident, parties, evidence, inspection and
 * repair to the settlement and an appeal. Reads go through `api` or `apiList`, writes through
 * `post` and `put`, which keep one idempotency key for the same write until it is clearly
 * answered. The writes on a claim all note `claims` as changed, whichever part they touch, so
 * screens with claims load again. The request for emergency assistance stands apart: it is tied to
 * no claim and notes nothing.
 */
import type { SentList } from '../domain/json';
import type { MinorAmount } from '../domain/purchaseRecords';
import { api, apiList } from '../request';
import { path, post, put, type WriteOptions } from './calls';
import type { PolicyRecord } from './policies';

export interface ClaimRecord {
  id: string;
  claim_number?: string | null;
  status?: string | null;
  policy_id?: string | null;
  policy?: Partial<PolicyRecord> | null;
  incident_at?: string | null;
  incident_location?: string | null;
  incident_type?: string | null;
  description?: string | null;
  created_at?: string | null;
  carrier_logo_url?: string | null;
  estimated_loss_minor?: MinorAmount;
  approved_amount_minor?: MinorAmount;
  allowed_actions?: SentList<string>;
  timeline?: SentList<Partial<ClaimTimelineEvent>>;
}

export interface ClaimTimelineEvent {
  id: string;
  type?: string | null;
  to_status?: string | null;
  occurred_at?: string | null;
}

export interface ClaimEvidenceItem {
  id: string;
  evidence_type?: string | null;
  status?: string | null;
  submitted_at?: string | null;
  mime_type?: string | null;
  size_bytes?: number | null;
}

export interface EvidenceRequirement {
  /** The evidence type that satisfies it. */
  key: string;
  label?: string | null;
  guidance?: string | null;
  required?: boolean | null;
  status?: string | null;
}

/** Saved whole: what the server adds goes back to it unchanged. */
export interface ClaimIncident {
  incident_type?: string | null;
  police_report_number?: string | null;
  latitude?: number | null;
  longitude?: number | null;
  injuries_reported?: boolean | null;
  vehicle_drivable?: boolean | null;
  towing_required?: boolean | null;
  /**
   * Lets members this type does not name pass the type check, so a caller can spread the incident
   * it read, change one field and save the rest with it. Their values are `unknown` and must be
   * checked before use.
   */
  [member: string]: unknown;
}

export interface ClaimParty {
  id: string;
  role?: string | null;
  full_name?: string | null;
  phone_e164?: string | null;
  vehicle_registration?: string | null;
}

export interface ClaimInspection {
  status?: string | null;
  appointment_at?: string | null;
  location?: string | null;
  surveyor_name?: string | null;
  contact_phone?: string | null;
  notes?: string | null;
}

export interface RepairAssessment {
  status?: string | null;
  garage_name?: string | null;
  estimate_minor?: MinorAmount;
  approved_minor?: MinorAmount;
  deductible_minor?: MinorAmount;
  authorization_reference?: string | null;
}

export interface SettlementOffer {
  status?: string | null;
  payment_status?: string | null;
  payment_reference?: string | null;
  offered_minor?: MinorAmount;
  deductible_minor?: MinorAmount;
  net_minor?: MinorAmount;
  decision_deadline?: string | null;
  terms?: string | null;
}

export interface EmergencyAssistanceRequest {
  policy_id?: string;
  service: 'MEDICAL' | 'POLICE' | 'TOWING';
  location: string;
  callback_phone: string;
}

/** A file on the server, sent whole or in chunks, becomes evidence of a claim. */
export type ClaimEvidenceInput = { evidence_type: string; purpose: 'CLAIM_EVIDENCE' } & (
  | { upload_session_id: string }
  | { document_id: string }
);

/** The customer's own claims. */
export const ClaimsApi = {
  list: () => apiList<ClaimRecord>('/mobile/claims'),
  // `place` carries only a tenant, for a claim that is to be read under a given one. Without it
  // the request gets no options from here.
  show: (id: string, place?: Pick<WriteOptions, 'tenant'>) =>
    api<ClaimRecord>(path`/mobile/claims/${id}`, place),
  create: (input: object) => post<ClaimRecord>('/mobile/claims', input, { changes: 'claims' }),
  // Shares method and address with `saveIncident`, and a PUT is remembered without its body. If a
  // save got no answer, this call replaces it as the latest write, and saving the same incident
  // afterwards gets a new key.
  submitDeclaration: (id: string) =>
    put(path`/mobile/claims/${id}/incident`, { declaration_confirmed: true }, { changes: 'claims' }),
  appeal: (id: string, reason: string) =>
    post(path`/mobile/claims/${id}/appeals`, { reason }, { changes: 'claims' }),

  timeline: (id: string) => apiList<ClaimTimelineEvent>(path`/mobile/claims/${id}/timeline`),
  evidence: (id: string) => apiList<ClaimEvidenceItem>(path`/mobile/claims/${id}/evidence`),
  evidenceRequirements: (id: string) =>
    apiList<EvidenceRequirement>(path`/mobile/claims/${id}/evidence-requirements`),
  // The evidence names either a finished upload session or a stored document. `changes` comes
  // after the spread, so `place` can set the tenant but not what is noted as changed.
  attachEvidence: (id: string, evidence: ClaimEvidenceInput, place?: Pick<WriteOptions, 'tenant'>) =>
    post(path`/mobile/claims/${id}/evidence`, evidence, { ...place, changes: 'claims' }),

  // Null is a valid answer here, as it is for inspection, repair and settlement below: callers
  // must handle a claim that has no such part.
  incident: (id: string) => api<ClaimIncident | null>(path`/mobile/claims/${id}/incident`),
  saveIncident: (id: string, incident: ClaimIncident) =>
    put(path`/mobile/claims/${id}/incident`, incident, { changes: 'claims' }),
  parties: (id: string) => apiList<ClaimParty>(path`/mobile/claims/${id}/parties`),
  addParty: (id: string, party: { role: string; full_name: string; phone_e164: string }) =>
    post<ClaimParty>(path`/mobile/claims/${id}/parties`, party, { changes: 'claims' }),
  inspection: (id: string) => api<ClaimInspection | null>(path`/mobile/claims/${id}/inspection`),
  rescheduleInspection: (id: string, appointment_at: string) =>
    post<ClaimInspection>(
      path`/mobile/claims/${id}/inspection/reschedule`,
      { appointment_at },
      { changes: 'claims' },
    ),
  repair: (id: string) => api<RepairAssessment | null>(path`/mobile/claims/${id}/repair`),
  settlement: (id: string) => api<SettlementOffer | null>(path`/mobile/claims/${id}/settlement`),
  // The decision is part of the body a POST is known by. An ACCEPT whose answer was lost is
  // repeated under its own key, while a REJECT after it goes out as another order.
  decideSettlement: (id: string, decision: 'ACCEPT' | 'REJECT') =>
    post<SettlementOffer>(
      path`/mobile/claims/${id}/settlement/decision`,
      { decision },
      { changes: 'claims', stepUpPurpose: 'CLAIM_SETTLEMENT_DECISION' },
    ),
  // A second press after a lost answer carries the same key, as long as service, place, phone and
  // policy are unchanged. The answer may be undefined, so a caller cannot count on a reference.
  requestEmergencyAssistance: (request: EmergencyAssistanceRequest) =>
    post<{ reference?: string | null } | undefined>('/mobile/claims/emergency-assistance', request),
};
