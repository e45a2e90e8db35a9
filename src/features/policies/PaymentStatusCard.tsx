/*
 * Sums up the payments of a policy as one status chip with a due date, inside a `HalfCard`. The
 * payments arrive as a load state, so the card also has to cope with data that is absent or
 * failed.
 */
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { useTranslation } from '@/i18n/useTranslation';
import type { LoadState } from '@/ui/data/useLoad';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { HalfCard } from './HalfCard';
import { paymentSummary } from './policyPayments';

interface Props {
  payments: LoadState<PaymentRecord[]>;
  nextDue?: string | null;
  onPress: () => void;
}

export function PaymentStatusCard({ payments: { data, error }, nextDue, onPress }: Props) {
  const translator = useTranslation();
  const { t, date } = translator;
  // "Unknown" is used only when loading failed and no data is held. If a reload fails while older
  // payments are still there, their summary stays. While nothing has arrived yet, `paymentSummary`
  // receives the undefined data.
  const { label, tone } =
    !data && error
      ? ({ label: t('statusUnknown'), tone: 'neutral' } as const)
      : paymentSummary(data, translator);
  const title = t('pdPaymentStatus');
  return (
    <HalfCard icon="credit-card" title={title} spoken={`${title}. ${label}`} onPress={onPress}>
      <StatusChip label={label} tone={tone} />
      {tone === 'success' && <Text type="meta">{t('pdPaidTermBody')}</Text>}
      <Text type="meta" color={colors.neutral600}>
        {t('pdNextDue', { date: date(nextDue) })}
      </Text>
    </HalfCard>
  );
}
