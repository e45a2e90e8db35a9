import { WalletApi } from '@/core/api/wallet';
import { sharedRecords, useShared } from '@/ui/data/sharedRecords';

const policies = sharedRecords(() => WalletApi.all());

/** The customer's policies. They are whole or an error: what was there stays when a page of them fails. */
export const usePolicies = () => useShared(policies, ['policies', 'proposals', 'payments']);
