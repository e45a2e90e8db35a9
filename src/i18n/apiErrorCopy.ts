/*
 * Turns the error codes of the API into texts in the user's language. A code is looked up in a
 * table of copy keys without regard to its case, and the key found is translated. Importing the
 * module is what connects it: the call at the end hands a localizer to core/apiError, which passes
 * it a code and a status and gets a text or null back.
 */
import { setApiErrorLocalizer, UNEXPLAINED } from '@/core/apiError';
import type { CopyKey } from './en';
import { useLanguage } from './language';
import { translateNow } from './translate';

/**
 * Keys must be in capitals, because the lookup puts a code into capitals first. The compiler
 * checks the copy keys on the right, but any string passes as a code on the left, so a misspelt
 * one is simply not found. Several codes may share a text, as REQUEST_TIMEOUT and
 * NETWORK_UNAVAILABLE do.
 */
export const API_ERROR_COPY: Readonly<Record<string, CopyKey>> = {
  STALE_RECORD: 'errStaleRecord',
  DUPLICATE_SUBMISSION: 'errDuplicateSubmission',
  AUTHORITY_EXCEEDED: 'errAuthorityExceeded',
  PAYMENT_OK_ISSUANCE_FAILED: 'errPaymentOkIssuanceFailed',
  INTEGRATION_UNAVAILABLE: 'errIntegrationUnavailable',
  STEP_UP_REQUIRED: 'errStepUpRequired',
  SESSION_EXPIRED: 'seTitle',
  NETWORK_UNAVAILABLE: 'errNetworkUnavailable',
  REQUEST_TIMEOUT: 'errNetworkUnavailable',
  OFFLINE_QUEUE_FULL: 'errOfflineQueueFull',
  KYC_REVIEW_IN_PROGRESS: 'errKycReviewInProgress',
  PREMIUM_INCONSISTENT: 'errPremiumInconsistent',
  BREAKDOWN_INCONSISTENT: 'errBreakdownInconsistent',
  VALIDITY_IN_PAST: 'errValidityInPast',
  DOCUMENT_UNAVAILABLE: 'errDocumentUnavailable',
  QUOTE_NOT_LOADED: 'errQuoteNotLoaded',
  NO_PRODUCT: 'errNoProduct',
  NO_QUOTE: 'errNoQuote',
  PROPOSAL_NOT_READY: 'errProposalNotReady',
  PAYMENT_REQUEST_FAILED: 'errPaymentRequestFailed',
  PAYMENT_REQUEST_UNANSWERED: 'slRequestUnanswered',
  NO_PAYMENT: 'errNoPayment',
  PAYMENT_NOT_KNOWN_YET: 'errPaymentNotKnownYet',
  WORKSPACE_NOT_ASSIGNED: 'errWorkspaceNotAssigned',
  NOT_STORED: 'errNotStored',
  PHONE_FULL: 'errPhoneFull',
};

/**
 * Null for a code that the table lacks, and for a missing or empty one, which is looked up as ''.
 * The localizer below counts on null to fall back to the status.
 */
export function apiErrorCopyKey(code?: string | null): CopyKey | null {
  const known = (code ?? '').toUpperCase();
  return Object.hasOwn(API_ERROR_COPY, known) ? (API_ERROR_COPY[known] ?? null) : null;
}

/**
 * Ignores case as the table lookup does, so "kyc_review_in_progress" counts too; a missing code
 * gives false.
 */
export const isKycReviewInProgress = (code?: string | null) =>
  code?.toUpperCase() === 'KYC_REVIEW_IN_PROGRESS';

/** The request function brings its own English. */
function unexplained(status?: number): string | null {
  if (useLanguage.getState().language === 'en') return null;
  // HTTP 429 means too many requests, hence the title about too many attempts; any other status,
  // or none, gets the general text.
  return translateNow(status === 429 ? 'lockedTitle' : 'errGeneric');
}

// Runs once, when the module is first imported.
setApiErrorLocalizer((code, status) => {
  // This comes before the table and the 404 rule: outside English, an unexplained 404 gets the
  // general text and not errNotFound.
  if (code === UNEXPLAINED) return unexplained(status);
  // A known code wins over the status: STALE_RECORD with a 404 gives errStaleRecord, and only an
  // unknown code with a 404 gives errNotFound.
  const key = apiErrorCopyKey(code) ?? (status === 404 ? 'errNotFound' : null);
  return key && translateNow(key);
});
