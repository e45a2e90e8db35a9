/*
 * Maps payments to the rows of a RecordSection, which is given the load state as well as the
 * records, so this can be used before the payments have arrived.
 */
import type { CarrierPayment } from '@/core/api/carrierWorkspace';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import type { LoadState } from '@/ui/data/useLoad';
import { joined } from '../joined';
import { RecordSection } from '../RecordSection';
import { useCode, useReconciliation } from './useCode';

interface Props {
  title: string;
  /**
   * Asks only for the three fields that are passed on, so a caller need not have a full load
   * state.
   */
  payments: Pick<LoadState<readonly CarrierPayment[]>, 'data' | 'error' | 'reload'>;
  /** Said in place of payments, once it is known that there are none. */
  none?: string;
}

/** What was paid for one application. */
export function PaymentSection({ title, payments, none }: Props) {
  const { t, date } = useTranslation();
  const code = useCode();
  // Reconciliation states get their wording from a hook of their own, while the provider and the
  // payment status go through the general code.
  const reconciliation = useReconciliation();
  return (
    <RecordSection
      title={title}
      none={none}
      records={payments}
      loadingLabel={t('paymentsLoading')}
      row={({ id, amount_minor, provider, reconciliation_status, created_at, status }) => ({
        icon: 'hand-coins',
        title: joined(fcfa(amount_minor), code(provider)),
        subtitle: joined(reconciliation(reconciliation_status), date(created_at)),
        status: code(status),
        to: { pathname: '/carrier/payments/[id]', params: { id } },
      })}
    />
  );
}
