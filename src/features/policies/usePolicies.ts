import { WalletApi } from '@/core/api/wallet';
import { sharedRecords, useShared } from '@/ui/data/sharedRecords';
import { useReturn } from '@/ui/data/useReturn';

const policies = sharedRecords(() => WalletApi.all());

/** The customer's policies. They are whole or an error: what was there stays when a page of them fails. */
export const usePolicies = () => useShared(policies, ['policies', 'proposals', 'payments']);

/** For the list of them, which also knows at each return what the insurer has done meanwhile. */
export function useLatestPolicies() {
  const latest = useShared(policies);
  useReturn(latest.reload);
  return latest;
}
