import { copyText } from '@/i18n/copyText';
import type { ApiError } from '../apiError';
import { listOf, type SentList } from './json';
import type { ProposalRecord } from './purchaseRecords';
import { statusCode } from './statuses';
import { localized } from './text';
import type { StatusTone } from './tones';

export type ProposalBucket = 'awaiting' | 'ready' | 'progress' | 'other';

const BUCKETS: Readonly<Record<string, ProposalBucket>> = {
  INFORMATION_REQUIRED: 'awaiting',
  MORE_INFORMATION: 'awaiting',
  DOCUMENTS_PENDING: 'awaiting',
  APPROVED: 'ready',
  PAYMENT_PENDING: 'ready',
  COUNTEROFFERED: 'ready',
  DRAFT: 'progress',
  QUOTING: 'progress',
  DISCLOSURES_PENDING: 'progress',
  SUBMITTED: 'progress',
  UNDER_REVIEW: 'progress',
  RESUBMITTED: 'progress',
};

/** Where a proposal stands in the customer's list of applications. */
export function draftBucket(status: string | null | undefined): ProposalBucket {
  return BUCKETS[statusCode(status)] ?? 'other';
}

const RECEIVED = ['UPLOADED', 'REVIEWING', 'ACCEPTED', 'VERIFIED'];

/** The share of a proposal's documents that are in, from 0 to 1. */
export function checklistProgress(sent: SentList<{ status?: string | null }> | undefined): number | null {
  const documents = listOf(sent);
  if (documents.length === 0) return null;
  const received = documents.filter(({ status }) => RECEIVED.includes(statusCode(status)));
  return Math.round((received.length / documents.length) * 100) / 100;
}

const DOCUMENT_TONES: Readonly<Record<string, StatusTone>> = {
  UPLOADED: 'info',
  REVIEWING: 'info',
  ACCEPTED: 'success',
  VERIFIED: 'success',
  REJECTED: 'danger',
  EXPIRED: 'danger',
};

export interface RequiredDocumentInfo {
  /** A copy key. It may have no text: show it with `td` and the status. */
  key: string;
  tone: StatusTone;
  /** The customer has nothing to send for now. */
  done: boolean;
}

export function requiredDocumentInfo(status: string | null | undefined): RequiredDocumentInfo {
  const code = statusCode(status) || 'MISSING';
  return { key: `propDoc_${code}`, tone: DOCUMENT_TONES[code] ?? 'warning', done: RECEIVED.includes(code) };
}

/** Which proposals may be withdrawn when the server names no transitions. */
export const PROPOSAL_WITHDRAWABLE: readonly string[] = [
  'DRAFT',
  'DISCLOSURES_PENDING',
  'DOCUMENTS_PENDING',
  'INFORMATION_REQUIRED',
  'MORE_INFORMATION',
  'SUBMITTED',
  'UNDER_REVIEW',
  'RESUBMITTED',
  'COUNTEROFFERED',
  'APPROVED',
];

type Codes = SentList<string> | undefined;

/** What the server says of a transition; null when it names none at all. */
function transitionAllowed(transitions: Codes, transition: string): boolean | null {
  const codes = listOf(transitions);
  return codes.length > 0 ? codes.some((code) => statusCode(String(code)) === transition) : null;
}

/** Whether the application cannot go on before more documents are there. */
export const lacksDocuments = (blocking?: Codes): boolean =>
  listOf(blocking).some((code) => String(code).startsWith('DOCUMENT_'));

export function canWithdrawProposal(status: string | null | undefined, transitions?: Codes): boolean {
  return transitionAllowed(transitions, 'WITHDRAW') ?? PROPOSAL_WITHDRAWABLE.includes(statusCode(status));
}

/** Whether the answer to the insurer's request for information may be sent. */
export function canResubmitProposal(
  status: string | null | undefined,
  transitions?: Codes,
  blocking?: Codes,
): boolean {
  return (
    statusCode(status) === 'INFORMATION_REQUIRED' &&
    (transitionAllowed(transitions, 'RESUBMIT') ?? true) &&
    !lacksDocuments(blocking)
  );
}

/** The answers were refused because the proposal has moved on, not because one of them is wrong. */
export function isAnswersLocked(error: Pick<ApiError, 'status' | 'fields'> | null | undefined): boolean {
  return error?.status === 422 && Object.hasOwn(error.fields ?? {}, 'status');
}

export function proposalProductName(proposal: ProposalRecord, language?: string): string {
  return (
    proposal.product_name ||
    localized(proposal.offer?.product?.name, language) ||
    copyText(language, 'propFallbackName')
  );
}

export function proposalLineCode(proposal: ProposalRecord): string | null {
  return proposal.line_code || proposal.offer?.quote?.line_code || null;
}

/** The offer that the proposal was made from. */
export function proposalOfferId(proposal: ProposalRecord): string | null {
  const { offer, offer_id, quote_offer_id, terms_snapshot } = proposal;
  return offer?.id || offer_id || quote_offer_id || terms_snapshot?.offer_id || null;
}

/** When something last happened to it. */
export function proposalActivityAt(proposal: ProposalRecord): string | null {
  return proposal.updated_at || proposal.submitted_at || proposal.created_at || null;
}
