import { useLocalSearchParams } from 'expo-router';
import { CarrierFinanceApi } from '@/core/api/carrier';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/CarrierGate';
import { useCode } from '@/partner/carrier/useCode';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Card } from '@/ui/kit/Card';
import { Money } from '@/ui/kit/Money';
import { RecordRow } from '@/ui/kit/RecordRow';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { StatusChip } from '@/ui/kit/StatusChip';
import { ListRows } from '@/ui/list/ListRows';
import { Text } from '@/ui/Text';

export default function CarrierSettlementDetail() {
  return (
    <CarrierGate module="settlements">
      <Settlement />
    </CarrierGate>
  );
}

function Settlement() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, date } = useTranslation();
  const code = useCode();
  const day = (at?: string | null) => (at ? date(at) : '');
  return (
    <DetailScreen
      title={t('trackSettlement')}
      subtitle={({ settlement_number }) => settlement_number ?? ''}
      record={useLoad(() => CarrierFinanceApi.settlement(id), [id])}
    >
      {({ status, net_amount_minor, period_start, period_end, submitted_at, paid_at, ...batch }) => (
        <>
          <Card feature>
            {Boolean(status) && <StatusChip tone="info" label={code(status)} />}
            <Money size="large" amount={(num(net_amount_minor) ?? 0) / 100} />
            <Text>{t('caPeriodFromTo', { start: day(period_start), end: day(period_end) })}</Text>
            {Boolean(submitted_at) && <Text>{t('caSubmittedOn', { date: day(submitted_at) })}</Text>}
            {Boolean(paid_at) && (
              <Text>
                {batch.bank_reference
                  ? t('caPaidWithRef', { date: day(paid_at), reference: batch.bank_reference })
                  : t('caPaidOn', { date: day(paid_at) })}
              </Text>
            )}
          </Card>
          <SectionTitle title={t('caItems', { count: batch.items?.length ?? 0 })} />
          {batch.items?.length ? (
            <ListRows
              apart={false}
              rows={batch.items}
              keyOf={(item) => item.id}
              draw={(item) => (
                <RecordRow
                  icon="file-check"
                  title={t('caNetDue', { amount: fcfa(item.net_due_minor) })}
                  subtitle={t('caGrossCommission', {
                    gross: fcfa(item.gross_premium_minor),
                    commission: fcfa(item.commission_minor),
                  })}
                  status={code(item.status)}
                />
              )}
            />
          ) : (
            <Text>{t('caBatchEmpty')}</Text>
          )}
        </>
      )}
    </DetailScreen>
  );
}
