/*
 * Lists the reference, network, account and time of request of a withdrawal in one card. The
 * account passes through maskPhone before it is shown, and a network without a name appears as a
 * dash.
 */
import type { ReactNode } from 'react';
import type { WithdrawalRecord } from '@/core/api/agent';
import { networkName } from '@/core/domain/receipts';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { KV } from '@/runtime/portal/KV';
import { maskPhone } from './earnings';
import { withdrawalReference } from './withdrawals';

/** Where a withdrawal goes. */
export function WithdrawalFacts({
  withdrawal,
  children,
}: {
  withdrawal: WithdrawalRecord;
  /**
   * Further rows for the same card, drawn below the four fixed ones.
   */
  children?: ReactNode;
}) {
  const { t, date } = useTranslation();
  return (
    <AgentCard padded={false}>
      <KV first label={t('ernWdId')} value={withdrawalReference(withdrawal)} />
      <KV label={t('ernWdMethod')} value={networkName(withdrawal.provider) || '—'} />
      <KV label={t('ernWdAccount')} value={maskPhone(withdrawal.destination_phone)} />
      <KV label={t('ernWdRequested')} value={date(withdrawal.requested_at, true)} />
      {children}
    </AgentCard>
  );
}
