import { ClaimsApi } from '@/core/api/claims';
import { sharedRecords, useShared } from '@/ui/data/sharedRecords';
import { useReturn } from '@/ui/data/useReturn';

const claims = sharedRecords(ClaimsApi.list);

/** Loaded at each return: the insurer may have asked for something since. */
export function useClaims() {
  const all = useShared(claims, 'claims');
  useReturn(() => void all.reload());
  return all;
}
