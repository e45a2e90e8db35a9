import { policyStatusInfo } from '@/core/domain/statuses';

/** Whether a loss can be reported on the policy: as long as its cover runs, also while it changes or ends. */
export const mayBeClaimed = ({ status }: { status?: string | null }): boolean =>
  !status || policyStatusInfo(status).claimable;
