/*
 * Shows the reference, amount and time of a payment on a card that opens the payment when pressed.
 * Each value has a fallback, so the card can stand before the payment record is there. The chip
 * says paid without looking at the status: whoever renders the card must know that the money has
 * come in.
 */
import { router } from 'expo-router';
import { num } from '@/core/domain/num';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useFormatters } from '@/ui/data/useFormatters';
import { Card } from '@/ui/kit/Card';
import { Rule } from '@/ui/kit/Rule';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

interface Props {
  /**
   * May be missing or null; the card then lives on `reference` and `totalMinor`, and shows no
   * time.
   */
  payment?: PaymentRecord | null;
  /** For a payment that the operator has given no reference. */
  reference?: string;
  /** For a payment without an amount. */
  totalMinor: number | null;
}

/** What was paid; it leads to the payment itself. */
export function ReceiptCard({ payment, reference, totalMinor }: Props) {
  const { t } = useTranslation();
  // `totalMinor` steps in only when `num` gives null or undefined, so an amount of 0 is not
  // replaced.
  const { xaf, dateTime } = useFormatters();
  // Without an id there is nothing to open, and the card gets no press handler. The id is also the
  // last reference tried before the dash.
  const id = payment?.id;
  return (
    <Card
      accessibilityLabel={t('cfReceiptTitle')}
      onPress={id ? () => router.push({ pathname: '/payments/[id]', params: { id } }) : undefined}
    >
      <SectionHeading title={t('cfReceiptTitle')} right={<StatusChip label={t('cfPaid')} tone="success" />} />
      <Text type="meta" color={colors.neutral600}>
        {t('cfPaymentRef')}
      </Text>
      <Text selectable>{payment?.provider_reference || reference || id || '—'}</Text>
      <Rule />
      <Text type="meta" color={colors.neutral600}>
        {t('cfAmountPaid')}
      </Text>
      <Text type="cardTitle">{xaf(num(payment?.amount_minor) ?? totalMinor)}</Text>
      {Boolean(payment?.created_at) && (
        <Text type="meta" color={colors.neutral600}>
          {dateTime(payment?.created_at)}
        </Text>
      )}
    </Card>
  );
}
