/*
 * Shows one settlement batch: a card with its status, net amount, period and dates, then a section
 * listing the items it covers. The gate wraps an inner component that reads the route's id, loads
 * the batch and hands the load state to the detail screen, whose child function receives the
 * loaded record. Both the card and the item list come from that single request.
 */
import { useLocalSearchParams } from 'expo-router';
import { CarrierFinanceApi } from '@/core/api/carrier';
import { listOf } from '@/core/domain/json';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCode } from '@/partner/carrier/useCode';
import { RecordSection } from '@/partner/RecordSection';
import { usePeriod } from '@/partner/usePeriod';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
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
  const period = usePeriod();
  // The whole load state is kept, not just its data. The items section spreads it and replaces
  // `data` with the batch's items, so it carries the same loading and error state as the batch and
  // needs no second request. The id is a dependency because the loader closes over it.
  const settlement = useLoad(() => CarrierFinanceApi.settlement(id), [id]);
  // The dates are optional steps: without `submitted_at` or `paid_at` the matching line is left
  // out. A paid batch names its bank reference if there is one and otherwise gives the date alone.
  return (
    <DetailScreen
      title={t('caSettlement')}
      subtitle={({ settlement_number }) => settlement_number ?? ''}
      record={settlement}
    >
      {({ status, net_amount_minor, period_start, period_end, submitted_at, paid_at, items, ...batch }) => (
        <>
          <Card feature>
            {Boolean(status) && <StatusChip tone="info" label={code(status)} />}
            <Text type="pageTitle">{fcfa(net_amount_minor)}</Text>
            <Text>{t('caPeriodFromTo', { period: period(period_start, period_end) })}</Text>
            {Boolean(submitted_at) && <Text>{t('caSubmittedOn', { date: date(submitted_at) })}</Text>}
            {Boolean(paid_at) && (
              <Text>
                {batch.bank_reference
                  ? t('caPaidWithRef', { date: date(paid_at), reference: batch.bank_reference })
                  : t('caPaidOn', { date: date(paid_at) })}
              </Text>
            )}
          </Card>
          <RecordSection
            title={t('caItems', { count: listOf(items).length })}
            none={t('caBatchEmpty')}
            records={{ ...settlement, data: listOf(items) }}
            row={(item) => ({
              icon: 'file-check',
              title: t('caNetDue', { amount: fcfa(item.net_due_minor) }),
              subtitle: t('caGrossCommission', {
                gross: fcfa(item.gross_premium_minor),
                commission: fcfa(item.commission_minor),
              }),
              status: code(item.status),
            })}
          />
        </>
      )}
    </DetailScreen>
  );
}
