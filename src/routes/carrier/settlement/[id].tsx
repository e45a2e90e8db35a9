import { useLocalSearchParams } from 'expo-router';
import { CarrierFinanceApi, type SettlementItem } from '@/core/api/carrier';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/CarrierGate';
import { RecordSection } from '@/partner/carrier/RecordSection';
import { useCode } from '@/partner/carrier/useCode';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { Card } from '@/ui/kit/Card';
import { Money } from '@/ui/kit/Money';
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
            <Money size="large" amount={num(net_amount_minor) ?? 0} />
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
          <Items items={batch.items ?? []} />
        </>
      )}
    </DetailScreen>
  );
}

function Items({ items }: { items: readonly SettlementItem[] }) {
  const { t } = useTranslation();
  const code = useCode();
  const title = t('caItems', { count: items.length });
  if (items.length === 0) return <UnavailableSection title={title} message={t('caBatchEmpty')} />;
  return (
    <RecordSection
      title={title}
      rows={items}
      row={({ net_due_minor, gross_premium_minor, commission_minor, status }) => ({
        icon: 'file-check',
        title: t('caNetDue', { amount: fcfa(net_due_minor) }),
        subtitle: t('caGrossCommission', {
          gross: fcfa(gross_premium_minor),
          commission: fcfa(commission_minor),
        }),
        status: code(status),
      })}
    />
  );
}
