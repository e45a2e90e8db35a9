import type { PolicyRecord } from '@/core/api/policies';
import { WalletApi } from '@/core/api/wallet';
import { forgetWithPerson } from '@/core/forgetting';
import { useLoad } from '@/ui/data/useLoad';

/** What one screen has loaded stands on the next one while that loads its own. */
let latest: PolicyRecord[] | undefined;
forgetWithPerson(() => {
  latest = undefined;
});

async function load() {
  latest = await WalletApi.all();
  return latest;
}

/** The customer's policies. They are whole or an error: what was there stays when a page of them fails. */
export function usePolicies() {
  const policies = useLoad(load, [], ['policies', 'proposals', 'payments']);
  return { ...policies, data: policies.data ?? latest };
}
