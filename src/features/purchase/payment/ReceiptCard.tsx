/*
 * Shows the reference, amount and time of a payment, and opens its page when pressed. The store's
 * payment and total are used only if they belong to the given application. If the purchase names a
 * payment other than the one held, that one is loaded and takes precedence once it arrives.
 */
import { router } from 'expo-router';
import { PaymentsApi } from '@/core/api/payments';
import { num } from '@/core/domain/num';
import { isRefund, paymentStatusInfo } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useFormatters } from '@/ui/data/useFormatters';
import { useLoad } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { Rule } from '@/ui/kit/Rule';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

interface Props {
  proposalId: string | undefined;
  /** The payment that the purchase names. */
  paymentId: string | null | undefined;
}

/** What was paid for an application; it leads to the payment itself. */
export function ReceiptCard({ proposalId, paymentId }: Props) {
  const { t, language } = useTranslation();
  const { xaf, dateTime } = useFormatters();
  // The store may hold an earlier payment, another application's, or none.
  const held = useInsurance(({ payment }) => (payment?.proposal_id === proposalId ? payment : null));
  // Stands in for the amount when no payment gives one; it too must come from the same
  // application, or the card would show a foreign price.
  const totalMinor = useInsurance(({ proposal }) =>
    proposal?.id === proposalId ? num(proposal?.terms_snapshot?.total_minor) : null,
  );
  // Null means that nothing has to be fetched: the named payment is the one held, or none is
  // named. With 'P1' held and 'P2' named it is 'P2', and the load runs again whenever this id
  // changes.
  const unread = paymentId === held?.id ? null : paymentId;
  const { data: named } = useLoad(async () => (unread ? PaymentsApi.show(unread) : null), [unread]);
  // Until the named payment has loaded, or if that fails, the held one of the same application
  // remains.
  const payment = (unread && named) || held;
  const id = payment?.id;
  // Apart from refunds the label is fixed to 'cfPaid' and not read from the payment, so whoever
  // shows this card must already know that the application is paid.
  const status = isRefund(payment?.status)
    ? paymentStatusInfo(payment?.status, language)
    : ({ label: t('cfPaid'), tone: 'success' } as const);
  return (
    <Card
      accessibilityLabel={t('cfReceiptTitle')}
      onPress={id ? () => router.push({ pathname: '/payments/[id]', params: { id } }) : undefined}
    >
      <SectionHeading title={t('cfReceiptTitle')} right={<StatusChip {...status} />} />
      <Text type="meta" color={colors.neutral600}>
        {t('cfPaymentRef')}
      </Text>
      <Text selectable>{payment?.provider_reference || paymentId || id || '—'}</Text>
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
