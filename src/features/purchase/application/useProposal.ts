import { ProposalLifecycleApi } from '@/core/api/proposals';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase/useInsurance';
import { purchaseUnderWay } from '@/features/purchase/payment/purchaseUnderWay';
import { useLoad } from '@/ui/data/useLoad';
import { useLookAgain } from '@/ui/data/useLookAgain';
import { useReturn } from '@/ui/data/useReturn';

const REVIEW_CHECK_MS = 30_000;

/** An application with its checklist, read again by itself while the insurer reviews it and the screen is in front. */
export function useProposal(id: string) {
  const proposal = useLoad(() => useInsurance.getState().loadProposal(id), [id], 'proposals');
  const { data } = proposal;

  // With the status changes what is asked for. Without a checklist the application's own list serves.
  const status = data && String(data.status);
  const checklist = useLoad(
    () => (status ? ProposalLifecycleApi.checklist(id).catch(() => null) : Promise.resolve(null)),
    [id, status],
    'proposals',
  );

  // Until the money has arrived, the application itself still asks for it, or has ended because another offer was taken.
  // Asked for only once that is known, the answer would keep the person waiting.
  const { stage } = proposalStatusInfo(data?.status);
  const mayHaveMoney = !data || stage === 'payable' || stage === 'closed';
  const payment = useLoad(
    () => (mayHaveMoney ? purchaseUnderWay(id) : Promise.resolve(null)),
    [id, mayHaveMoney],
    'proposals',
  );
  const isUnanswered = payment.data?.paymentStatus === 'PENDING_CUSTOMER';
  const isHidden = payment.data?.paymentStatus === 'CREATED' || (isUnanswered && stage === 'closed');
  const underWay = isHidden ? null : payment.data;
  // What has been paid for meanwhile still asks for money until it is loaded again.
  const isAsking = mayHaveMoney && (payment.loading || proposal.loading);
  const mayBeFree = !underWay && !payment.error;

  const check = () => {
    // On a slow line, what is always asked anew never arrives.
    if (proposal.loading) return;
    if (mayHaveMoney) void payment.reload();
    void proposal.reload();
  };
  // Questions, documents and payments lead back here.
  useReturn(check);

  // The insurer or the support team decides without the person's doing. A first load that failed is tried again, too.
  useLookAgain(check, stage === 'review' && REVIEW_CHECK_MS);

  return {
    proposal: data,
    checklist: checklist.data,
    /** Its payment, once the person has been asked to approve it. */
    underWay,
    /** It is known that nobody is paying it. Only then may it be paid, withdrawn or replaced. */
    isFree: mayBeFree && !isAsking,
    /** Also while that is asked: what can be done then keeps its place on the screen. */
    mayBeFree,
    money: payment,
    record: proposal,
    loading: proposal.loading || checklist.loading,
    error: proposal.error,
    reload: async () => {
      // What was asked together has failed together.
      if (!data) void payment.reload();
      await proposal.reload();
      await checklist.reload();
    },
  };
}
