/*
 * Serves two kinds of detail under one route, a statement or a single commission, told apart by a
 * route parameter. The commission is looked up by id through the same module that supplies the
 * ledger.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useTranslation } from '@/i18n/useTranslation';
import { brokerCommissions } from '@/partner/broker/ledger';
import { StatementDetail } from '@/partner/broker/StatementDetail';
import { CommissionDetail } from '@/partner/commissions/CommissionDetail';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { useListRecord } from '@/ui/detail/useListRecord';

export default function BrokerCommissionDetail() {
  const { id, kind } = useLocalSearchParams<{ id: string; kind?: string }>();
  // Only the exact word statement selects the statement; a missing or different kind opens the
  // commission.
  return kind === 'statement' ? <StatementDetail id={id} /> : <Accrual id={id} />;
}

/**
 * A separate component, so the lookup hook runs only when a commission is shown. Retrying is
 * switched off for a missing record.
 */
function Accrual({ id }: { id: string }) {
  const { t } = useTranslation();
  return (
    <DetailScreen
      title={t('pcDetailTitle')}
      subtitle={({ policy_number }) => policy_number ?? ''}
      record={useListRecord(brokerCommissions, id, 'commissions')}
      missingTitle={t('pdNotFound')}
      missingMessage={t('pdNotFoundBody')}
      retryMissing={false}
    >
      {(row) => (
        <CommissionDetail
          row={row}
          onOpenPolicy={(policy) =>
            router.push({ pathname: '/broker/policies/[id]', params: { id: policy } })
          }
        />
      )}
    </DetailScreen>
  );
}
