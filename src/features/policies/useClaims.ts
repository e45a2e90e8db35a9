import { ClaimsApi } from '@/core/api/claims';
import { sharedRecords, useShared } from '@/ui/data/sharedRecords';

const claims = sharedRecords(ClaimsApi.list);

export const useClaims = () => useShared(claims, 'claims');
