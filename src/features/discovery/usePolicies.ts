import type { PolicyRecord } from '@/core/api/policies';
import { WalletApi } from '@/core/api/wallet';
import { errorMessage } from '@/core/domain/errors';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';

const NONE: readonly PolicyRecord[] = [];

/** The customer's policies. They are whole or an error: what was there stays when a page of them fails. */
export function usePolicies() {
  const { t, language } = useTranslation();
  const { data, loading, error, reload } = useLoad(() => WalletApi.all());
  return {
    policies: data ?? NONE,
    loading,
    error: error ? errorMessage(error, t('loadErrorBody'), language) : null,
    reload,
  };
}
