/*
 * Calls for a customer's proposals, from the list and the documents through the disclosure
 * questions and terms to the steps before the policy. Reads go straight to the request layer. Each
 * write to a proposal names `proposals` as the kind of record it changes. A document takes a
 * detour: its file is stored through the uploads first, and the proposal then gets only its id.
 */
import type { SentList } from '../domain/json';
import type { ProposalChecklist, ProposalRecord } from '../domain/purchaseRecords';
import { api, apiPage } from '../request';
import { path, post, put, trimmed } from './calls';
import { UploadsApi } from './uploads';

export interface ProposalDocument {
  requirement_code: string;
  mime_type: string;
  file_base64: string;
}

export interface DisclosureQuestionnaire {
  questions?: SentList<DisclosureQuestion>;
}

export interface DisclosureQuestion {
  id?: string | null;
  /** "boolean" when absent. */
  type?: string | null;
  answer?: unknown;
  /** Described like any other field of a form. */
  [member: string]: unknown;
}

const CATEGORY_LENGTH = 48;

/** The customer's own applications. */
export const ProposalsApi = {
  list: (page = 1) => apiPage<ProposalRecord>('/mobile/proposals', page),
  // Two requests that cannot swap places, as the second sends the id from the first one's answer.
  // If storing throws, nothing is attached.
  async uploadDocument(proposalId: string, { requirement_code, ...file }: ProposalDocument) {
    // Only the category is cut; the proposal gets the whole code below. `PROPOSAL_` takes 9 of the
    // 48 characters, so a code of 40 loses its last one here.
    const category = `PROPOSAL_${requirement_code}`.slice(0, CATEGORY_LENGTH);
    const stored = await UploadsApi.document({ category, ...file });
    return post(
      path`/proposals/${proposalId}/documents`,
      { document_id: stored.id, requirement_code },
      { changes: 'proposals' },
    );
  },
};

/** What the insurer asks before it agrees, and the terms the customer agrees to. */
export const DisclosureApi = {
  session: (id: string) => api<DisclosureQuestionnaire>(path`/proposals/${id}/disclosure`),
  saveAnswers: (id: string, answers: Readonly<Record<string, unknown>>) =>
    put(path`/proposals/${id}/disclosure/answers`, { answers }, { changes: 'proposals' }),
  // Carries no answers itself, so they must have gone through `saveAnswers` before.
  submit: (id: string) =>
    post<{ status?: string | null }>(path`/proposals/${id}/disclosure/submit`, undefined, {
      changes: 'proposals',
    }),
  // A refusal is sent as well, with `accepted` false.
  acceptTerms: (id: string, accepted: boolean) =>
    post(path`/proposals/${id}/terms`, { accepted }, { changes: 'proposals' }),
};

/** What stands between a proposal and the policy. */
export const ProposalLifecycleApi = {
  checklist: (id: string) => api<ProposalChecklist>(path`/proposals/${id}/checklist`),
  resubmit: (id: string, response?: string) =>
    post(path`/proposals/${id}/resubmit`, { response: trimmed(response) }, { changes: 'proposals' }),
  withdraw: (id: string, reason?: string) =>
    post(path`/proposals/${id}/withdraw`, { reason: trimmed(reason) }, { changes: 'proposals' }),
};
