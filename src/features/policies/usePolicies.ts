import { WalletApi } from '@/core/api/wallet';
import { useLoad } from '@/ui/data/useLoad';

/** The customer's policies. They are whole or an error: what was there stays when a page of them fails. */
export const usePolicies = () => useLoad(() => WalletApi.all(), [], ['policies', 'proposals', 'payments']);
