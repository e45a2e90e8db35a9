/*
 * Turns server statuses into the English words that the portal's chips take, and shortens a payout
 * number for display. Several states may share one word.
 */
import { kycPhase } from '@/core/domain/identity';
import { statusCode } from '@/core/domain/statuses';

type Text = string | null | undefined;

const AGENT_WORDS: Readonly<Record<string, string>> = {
  ACTIVE: 'Active',
  SUSPENDED: 'Suspended',
  DRAFT: 'Pending Verification',
  PENDING_REVIEW: 'Pending Verification',
  INACTIVE: 'Inactive',
};

/** The word of the portal's chips; none for a state that the portal does not know. */
export const agentWord = (status: Text): string | undefined => AGENT_WORDS[statusCode(status)];

/**
 * Keyed by the phase that `kycPhase` derives, not by the raw status; an expired check reads as
 * rejected.
 */
const PHASE_WORDS: Readonly<Record<string, string>> = {
  approved: 'Verified',
  rejected: 'Rejected',
  expired: 'Rejected',
  in_review: 'Pending',
  pending_approval: 'Pending',
};

/**
 * Unlike `agentWord` it has a fallback, so a phase without a word asks the agent to act.
 */
export const verificationWord = (status: Text): string =>
  PHASE_WORDS[kycPhase(status).phase] ?? 'Action Required';

/** "+237 ••• 003" */
export const maskedPayout = (phone: string): string =>
  phone.length > 6 ? `${phone.slice(0, 4)} ••• ${phone.slice(-3)}` : phone;
