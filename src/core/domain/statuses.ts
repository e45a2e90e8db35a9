/*
 * Translates the server's status codes for policies, proposals and payments into a label, a tone
 * and what the user may do next. Each code is put in upper case and looked up in a table of rules;
 * the label is then fetched from the copy under a key that ends in that code. Codes without a rule
 * get a neutral tone and cautious defaults, so a new server status neither breaks a screen nor
 * opens a claim or a payment. The yes-or-no helpers at the end rest on the same codes.
 */
import { copyText } from '@/i18n/copyText';
import { humanize } from './text';
import type { StatusTone } from './tones';

export interface StatusInfo {
  label: string;
  tone: StatusTone;
}

/**
 * Unknown statuses are put under "pending".
 */
export type PolicyBucket = 'active' | 'pending' | 'suspended' | 'cancelled' | 'expired';

export interface PolicyStatusInfo extends StatusInfo {
  bucket: PolicyBucket;
  /** Whether a claim may be filed. */
  claimable: boolean;
  /**
   * Absent, not empty, for statuses without a note.
   */
  note?: string;
}

/**
 * Several statuses share a stage: APPROVED and PAYMENT_PENDING are both "payable", PAID and ISSUED
 * both "paid".
 */
export type ProposalStage =
  | 'disclosures'
  | 'documents'
  | 'review'
  | 'information'
  | 'counteroffer'
  | 'declined'
  | 'payable'
  | 'paid'
  | 'closed';

export interface ProposalStatusInfo extends StatusInfo {
  /** What comes next. Only a "payable" proposal may be paid. */
  stage: ProposalStage;
  message: string;
}

type Code = string | null | undefined;

/**
 * What a policy status means apart from its wording, which stays in the copy so that it can be
 * translated.
 */
interface PolicyRule {
  tone: StatusTone;
  bucket: PolicyBucket;
  /**
   * Left out means no.
   */
  claimable?: boolean;
  /**
   * Set only where the copy has a `policyNote_` text for the code, since the flag makes
   * `policyStatusInfo` look one up.
   */
  noted?: boolean;
}

/**
 * The keys must be in upper case, as `statusCode` gives them. A new entry also needs a
 * `policyStatus_` text. A policy waiting for an endorsement or a cancellation is still active here
 * and can be claimed on.
 */
const POLICY_RULES: Readonly<Record<string, PolicyRule>> = {
  ACTIVE: { tone: 'success', bucket: 'active', claimable: true },
  EXPIRING: { tone: 'warning', bucket: 'active', claimable: true, noted: true },
  ENDORSEMENT_PENDING: { tone: 'info', bucket: 'active', claimable: true, noted: true },
  CANCELLATION_PENDING: { tone: 'warning', bucket: 'active', claimable: true, noted: true },
  PENDING_PAYMENT: { tone: 'warning', bucket: 'pending', noted: true },
  PAID_PENDING_ISSUANCE: { tone: 'info', bucket: 'pending', noted: true },
  SUSPENDED: { tone: 'danger', bucket: 'suspended', noted: true },
  CANCELLED: { tone: 'neutral', bucket: 'cancelled' },
  EXPIRED: { tone: 'neutral', bucket: 'expired', noted: true },
  LAPSED: { tone: 'neutral', bucket: 'expired' },
};

/**
 * A new entry needs both a `proposalStatus_` and a `proposalMsg_` text. The stage is what opens
 * payment, so "payable" must not be given to a status merely because it looks positive.
 */
const PROPOSAL_RULES: Readonly<Record<string, { tone: StatusTone; stage: ProposalStage }>> = {
  DRAFT: { tone: 'neutral', stage: 'disclosures' },
  DISCLOSURES_PENDING: { tone: 'warning', stage: 'disclosures' },
  MORE_INFORMATION: { tone: 'warning', stage: 'documents' },
  DOCUMENTS_PENDING: { tone: 'warning', stage: 'documents' },
  SUBMITTED: { tone: 'info', stage: 'review' },
  UNDER_REVIEW: { tone: 'info', stage: 'review' },
  INFORMATION_REQUIRED: { tone: 'warning', stage: 'information' },
  RESUBMITTED: { tone: 'info', stage: 'review' },
  COUNTEROFFERED: { tone: 'warning', stage: 'counteroffer' },
  DECLINED: { tone: 'danger', stage: 'declined' },
  APPROVED: { tone: 'success', stage: 'payable' },
  PAYMENT_PENDING: { tone: 'success', stage: 'payable' },
  PAID: { tone: 'success', stage: 'paid' },
  ISSUED: { tone: 'success', stage: 'paid' },
  WITHDRAWN: { tone: 'neutral', stage: 'closed' },
  EXPIRED: { tone: 'neutral', stage: 'closed' },
};

/**
 * Being listed here also decides the label: a listed code is shown through its own
 * `paymentStatus_` text, others in words or as disputed.
 */
const PAYMENT_TONES: Readonly<Record<string, StatusTone>> = {
  SUCCEEDED: 'success',
  FAILED: 'danger',
  EXPIRED: 'danger',
  CANCELLED: 'neutral',
  REFUND_PENDING: 'warning',
  REFUNDED: 'neutral',
  CREATED: 'info',
  PENDING_CUSTOMER: 'warning',
  PROCESSING: 'warning',
};

/** Status codes are compared in upper case. */
export function statusCode(code: Code): string {
  // A missing code becomes an empty text, which matches no rule.
  return String(code ?? '').toUpperCase();
}

/** A status that the app does not know yet is shown in words. */
function unknownStatus(code: Code, language?: string): StatusInfo {
  // "PARTIALLY_REFUNDED" reads "Partially refunded"; only a missing or empty code gets the copy's
  // word for unknown.
  return { label: humanize(code) || copyText(language, 'statusUnknown'), tone: 'neutral' };
}

export function policyStatusInfo(status: Code, language?: string): PolicyStatusInfo {
  const code = statusCode(status);
  const rule = POLICY_RULES[code];
  // Without a rule no claim may be filed, so a new status has to be added to the table before it
  // allows one.
  if (!rule) return { ...unknownStatus(status, language), bucket: 'pending', claimable: false };
  return {
    label: copyText(language, `policyStatus_${code}`),
    tone: rule.tone,
    bucket: rule.bucket,
    claimable: rule.claimable ?? false,
    ...(rule.noted && { note: copyText(language, `policyNote_${code}`) }),
  };
}

export function proposalStatusInfo(status: Code, language?: string): ProposalStatusInfo {
  const code = statusCode(status);
  const rule = PROPOSAL_RULES[code];
  // Falls to "review", a stage in which the proposal can't be paid.
  if (!rule) {
    const message = copyText(language, 'proposalMsg_UNKNOWN');
    return { ...unknownStatus(status, language), stage: 'review', message };
  }
  // The spread brings the tone and the stage; the wording around it depends on the language.
  return {
    label: copyText(language, `proposalStatus_${code}`),
    ...rule,
    message: copyText(language, `proposalMsg_${code}`),
  };
}

/** Whether an application was withdrawn, refused or left too long: nobody pays it any more. */
export const isGivenUp = (proposalStatus: Code): boolean =>
  ['closed', 'declined'].includes(proposalStatusInfo(proposalStatus).stage);

/**
 * The table is asked first, then the chargeback prefix, then the fallback. CHARGEBACK_OPENED isn't
 * in the table and so becomes "Disputed" in the danger tone.
 */
export function paymentStatusInfo(status: Code, language?: string): StatusInfo {
  const code = statusCode(status);
  const tone = PAYMENT_TONES[code];
  if (tone) return { label: copyText(language, `paymentStatus_${code}`), tone };
  if (code.startsWith('CHARGEBACK')) {
    return { label: copyText(language, 'paymentStatus_DISPUTED'), tone: 'danger' };
  }
  return unknownStatus(status, language);
}

/** Whether a payment ended without being paid, so that the next request is a new attempt. */
export function isFailedPayment(status: Code): boolean {
  // CANCELLED counts although its tone is neutral: the tone can't stand in for this test.
  return ['FAILED', 'EXPIRED', 'CANCELLED'].includes(statusCode(status));
}

/** Whether the operator may still bring the money. */
export function isPendingPayment(status: Code): boolean {
  // REFUND_PENDING isn't among these, since there the money goes the other way.
  return ['CREATED', 'PENDING_CUSTOMER', 'PROCESSING'].includes(statusCode(status));
}

/** Whether the money goes back, or is back already. */
export function isRefund(status: Code): boolean {
  return statusCode(status).startsWith('REFUND');
}
