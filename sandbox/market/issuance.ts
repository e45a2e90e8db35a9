/*
 * Records the wait between a paid application and the insurer's answer. openCase appends a
 * REQUESTED case, caseOfProposal finds it again, and closeCase writes the outcome into that same
 * stored object.
 */
import { type Box, slice } from '../box';
import { found } from '../http';

/** A paid application waits for its insurer to issue the policy. */
export interface IssuanceCase {
  readonly id: string;
  readonly proposal_id: string;
  readonly payment_id: string;
  status: 'REQUESTED' | 'ISSUED' | 'REJECTED';
  readonly submitted_at: string;
  decided_at: string | null;
  carrier_reference: string | null;
  approvals: { role: string; decision: string; decided_at: string; actor_name: string }[];
}

export const issuanceCases = slice<IssuanceCase[]>('issuanceCases', () => []);

/**
 * Cases are appended, so searching from the end gives the newest one when a proposal has several.
 */
export const caseOfProposal = (box: Box, proposalId: string) =>
  found(
    issuanceCases(box).findLast(({ proposal_id }) => proposal_id === proposalId),
    'Case',
  );

export function openCase(box: Box, proposal_id: string, payment_id: string): IssuanceCase {
  const issuance: IssuanceCase = {
    id: box.id('issuance'),
    proposal_id,
    payment_id,
    status: 'REQUESTED',
    submitted_at: box.time(),
    decided_at: null,
    carrier_reference: null,
    approvals: [],
  };
  issuanceCases(box).push(issuance);
  return issuance;
}

/**
 * Does not look at the present status, so a second call overwrites the first decision and its
 * time.
 */
export function closeCase(box: Box, issuance: IssuanceCase, status: 'ISSUED' | 'REJECTED'): void {
  Object.assign(issuance, { status, decided_at: box.time() });
}
