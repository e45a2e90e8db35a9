/*
 * Finds one device by its id in the account's list and offers to revoke it, with a question to
 * confirm. The same id serves the lookup and the request.
 */
import { router } from 'expo-router';
import { AccountApi } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { useAction } from '@/ui/data/useAction';
import { useListRecord } from '@/ui/detail/useListRecord';

/** One phone of the account, and the end of its access. */
export function useDevice(id: string) {
  const { t } = useTranslation();
  const device = useListRecord(AccountApi.devices, id, 'devices');
  const revocation = useAction();
  const revoke = () =>
    revocation.run(() => AccountApi.revokeDevice(id), {
      ask: { title: t('devRevoke'), body: t('devRevokeConfirm'), confirm: t('devRevoke'), danger: true },
      // Leads away from the page of a device whose access has ended.
      after: () => router.back(),
    });
  return { device, revocation, revoke };
}
