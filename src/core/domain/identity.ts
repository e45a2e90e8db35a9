import { exactDaysUntil } from './dates';
import { statusCode } from './statuses';
import type { StatusTone } from './tones';

export type KycPhase =
  'start' | 'draft' | 'more_info' | 'in_review' | 'pending_approval' | 'approved' | 'rejected' | 'expired';

export interface KycPhaseInfo {
  phase: KycPhase;
  /** The customer may add identifiers and documents, and submit. */
  editable: boolean;
  tone: StatusTone;
}

export const KYC_DOCUMENT_PURPOSES = [
  'ID_FRONT',
  'ID_BACK',
  'PASSPORT',
  'PROOF_OF_ADDRESS',
  'RCCM',
  'NIU',
] as const;
export type KycDocumentPurpose = (typeof KYC_DOCUMENT_PURPOSES)[number];

/** The documents that satisfy a requirement of the server. */
export const REQUIREMENT_PURPOSES: ReadonlyMap<string, readonly KycDocumentPurpose[]> = new Map([
  ['NATIONAL_ID', ['ID_FRONT', 'ID_BACK']],
  ['PASSPORT', ['PASSPORT']],
  ['PROOF_OF_ADDRESS', ['PROOF_OF_ADDRESS']],
  ['BUSINESS_REGISTRATION', ['RCCM']],
  ['TAX_ID_CERTIFICATE', ['NIU']],
]);

const PHASES: Readonly<Record<string, KycPhase>> = {
  APPROVED: 'approved',
  VERIFIED: 'approved',
  EXPIRED: 'expired',
  REJECTED: 'rejected',
  MORE_INFO_REQUIRED: 'more_info',
  PENDING_APPROVAL: 'pending_approval',
  SUBMITTED: 'in_review',
  REVIEWING: 'in_review',
  UNDER_REVIEW: 'in_review',
  DRAFT: 'draft',
};

const TONES: Readonly<Record<KycPhase, StatusTone>> = {
  start: 'warning',
  draft: 'warning',
  more_info: 'warning',
  in_review: 'info',
  pending_approval: 'info',
  approved: 'success',
  rejected: 'danger',
  expired: 'danger',
};

const WITH_REVIEWER: readonly KycPhase[] = ['in_review', 'pending_approval', 'approved'];

type Text = string | null | undefined;

/** Where an identity check stands. An approval with an expiry that cannot be read does not expire. */
export function kycPhase(status: Text, expiresAt?: Text, now: number = Date.now()): KycPhaseInfo {
  const stated = PHASES[statusCode(status)] ?? 'start';
  const phase = stated === 'approved' && Date.parse(expiresAt ?? '') <= now ? 'expired' : stated;
  return { phase, editable: !WITH_REVIEWER.includes(phase), tone: TONES[phase] };
}

/** The documents to ask for, each once, in the order of the requirements. */
export function suggestedPurposes(requirementCodes?: readonly string[] | null): KycDocumentPurpose[] {
  return [...new Set((requirementCodes ?? []).flatMap((code) => REQUIREMENT_PURPOSES.get(code) ?? []))];
}

export function canSubmitKyc(
  editable: boolean,
  documents: number,
  requirements?: readonly { mandatory?: boolean | null; satisfied?: boolean | null }[] | null,
): boolean {
  if (!editable || documents === 0) return false;
  return !(requirements ?? []).some((requirement) => requirement.mandatory && !requirement.satisfied);
}

/** Whole days until the identity check expires. A begun day does not count. */
export function fullDaysUntil(date: Text, now: number = Date.now()): number | null {
  const days = exactDaysUntil(date, now);
  return days === null ? null : Math.floor(days);
}
