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
  return BUCKETS[String(status ?? '').toUpperCase()] ?? 'other';
}

const RECEIVED = ['UPLOADED', 'REVIEWING', 'ACCEPTED', 'VERIFIED'];

/** The share of a proposal's documents that are in, from 0 to 1. */
export function checklistProgress(
  documents: readonly { status?: string | null }[] | null | undefined,
): number | null {
  if (!documents?.length) return null;
  const received = documents.filter(({ status }) => RECEIVED.includes((status ?? '').toUpperCase()));
  return Math.round((received.length / documents.length) * 100) / 100;
}
