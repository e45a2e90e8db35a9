import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { ProposalLifecycleApi } from '@/core/api/proposals';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase';
import { useLoad } from '@/ui/data/useLoad';

const REVIEW_CHECK_MS = 30_000;

/** An application with its checklist, read again by itself while the insurer reviews it and the screen is in front. */
export function useProposal(id: string) {
  const isFocused = useIsFocused();
  const proposal = useLoad(() => useInsurance.getState().loadProposal(id), [id]);
  const { data, setData } = proposal;

  // With the status changes what is asked for. Without a checklist the application's own list serves.
  const status = data && String(data.status);
  const checklist = useLoad(
    () => (status ? ProposalLifecycleApi.checklist(id).catch(() => null) : Promise.resolve(null)),
    [id, status],
  );

  const check = useEffectEvent(() => {
    if (!data) return;
    useInsurance
      .getState()
      .refreshProposal(id)
      .then(setData, () => {});
  });

  // The screens that lead back here change it: questions, documents, payment.
  useEffect(() => {
    if (isFocused) check();
  }, [isFocused]);

  const isInReview = proposalStatusInfo(data?.status).stage === 'review';
  useEffect(() => {
    if (!isFocused || !isInReview) return;
    const timer = setInterval(() => check(), REVIEW_CHECK_MS);
    return () => clearInterval(timer);
  }, [isFocused, isInReview]);

  return {
    proposal: data,
    checklist: checklist.data,
    loading: proposal.loading || checklist.loading,
    error: proposal.error,
    reload: async () => {
      await proposal.reload();
      await checklist.reload();
    },
  };
}
