import { InsuranceApi } from '@/core/api/insurance';
import { ProposalsApi } from '@/core/api/proposals';
import { ApiError } from '@/core/apiError';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import type { PageEnvelope } from '@/core/page';
import { RecentProposals } from '@/core/purchase/recentProposals';

/** A page of the customer's applications. A server that cannot list them is asked for those this phone has made. */
export async function loadApplications(page: number): Promise<PageEnvelope<ProposalRecord>> {
  try {
    return await ProposalsApi.list(page);
  } catch (error) {
    if (!(error instanceof ApiError && (error.status === 404 || error.status === 405))) throw error;
    const ids = await RecentProposals.list();
    const answers = await Promise.allSettled(ids.map((id) => InsuranceApi.proposal(id)));
    const items = answers.flatMap((answer) => (answer.status === 'fulfilled' ? [answer.value] : []));
    return { items, info: { page: 1, lastPage: 1, total: items.length, hasMore: false } };
  }
}
