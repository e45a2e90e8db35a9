/*
 * Draws one row of the payment history as a card that opens the payment's own page. Everything
 * shown is worked out once at the top, then used twice: as visible text and as the single label a
 * screen reader speaks. What the payment was for may be unknown, and each part that depends on it
 * has a substitute or is left out.
 */
import { StyleSheet, View } from 'react-native';
import { productIcon } from '@/core/domain/categories';
import { num } from '@/core/domain/num';
import { networkName } from '@/core/domain/receipts';
import { paymentStatusInfo } from '@/core/domain/statuses';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionLine } from '@/ui/art/InstitutionLine';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { useFormatters } from '@/ui/data/useFormatters';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { TONE_TINTS } from './PaymentBanner';
import type { PaymentRow } from './paymentHistory';

/** A payment in the history: what it was for, how much, and what became of it. */
export function PaymentCard({ row: { payment, insured } }: { row: PaymentRow }) {
  const { t, language } = useTranslation();
  const { xaf, date } = useFormatters();
  // Supplies the label and tone of the chip, and the label closes the spoken text as well.
  const status = paymentStatusInfo(payment.status, language);
  // Called even when nothing is known of the purchase, since a hook may not be skipped; an empty
  // name then hides the insurer's line.
  const insurer = useInsurerMark()(insured);
  // A payment that can't be matched to a product is headed with the general words for a premium
  // payment. Its icon is then a credit card tinted by status, instead of the product's icon in
  // blue.
  const title = insured?.product_name || t('phPremiumPayment');
  const amount = xaf(num(payment.amount_minor));
  // Stays empty without a creation date, and the filters below drop it, so no stray comma or dot
  // is left behind.
  const paidOn = payment.created_at && date(payment.created_at);
  const network = networkName(payment.provider);

  return (
    <Card
      accessibilityLabel={[title, insurer.name, amount, network, paidOn, status.label]
        .filter(Boolean)
        .join(', ')}
      to={{ pathname: '/payments/[id]', params: { id: payment.id } }}
      style={styles.card}
    >
      <TintedIcon
        icon={insured ? productIcon(insured.product_name) : 'credit-card'}
        tint={insured ? 'blue' : TONE_TINTS[status.tone]}
        size={48}
      />
      <View style={styles.texts}>
        <Text type="label">{title}</Text>
        {insurer.name && <InstitutionLine {...insurer} name={insurer.name} />}
        <View style={styles.line}>
          <Text type="label">{amount}</Text>
          <StatusChip {...status} />
        </View>
        {insured?.policy_number && (
          <Text type="meta" color={colors.neutral600}>
            {insured.policy_number}
          </Text>
        )}
        <Text type="meta" color={colors.neutral600}>
          {[paidOn, network].filter(Boolean).join(' · ')}
        </Text>
      </View>
      <View aria-hidden>
        <Icon name="chevron-right" size={20} color={colors.neutral500} />
      </View>
    </Card>
  );
}

/**
 * The texts take the width that icon and chevron leave, and the line with amount and chip wraps
 * when both don't fit side by side.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: space.x1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x2 },
});
