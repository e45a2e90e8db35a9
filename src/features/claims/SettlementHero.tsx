/*
 * Shows an offer in two parts: a dark head with the net amount and where things stand, and below
 * it the assessed amount, the excess and the net. The amounts are taken from the offer and only
 * formatted, so the net is not worked out from the other two. The state is one line of text,
 * chosen from the payment's status and the offer's own.
 */
import { StyleSheet, View } from 'react-native';
import type { SettlementOffer } from '@/core/api/claims';
import { num } from '@/core/domain/num';
import { statusCode } from '@/core/domain/statuses';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import { useIsNarrow } from '@/ui/useColumns';

/** What an offer comes to. */
export function SettlementHero({ offer }: { offer: SettlementOffer }) {
  const { t, td, date, language } = useTranslation();
  const { xaf } = useFormatters();
  // Hides the shield on narrow screens, which leaves its width to the amount.
  const isNarrow = useIsNarrow();
  const { status, payment_status, decision_deadline } = offer;
  const payment = statusCode(payment_status);
  const amount = (minor: unknown) => xaf(num(minor));
  const net = amount(offer.net_minor);
  // The payment outranks the offer: 'PAID' comes first, then any other payment status, and only
  // without one does the offer's own status count. An offer that is still 'OFFERED' but has a
  // payment code 'PENDING' therefore shows the text for the payment, not the deadline.
  const state =
    payment === 'PAID'
      ? t('settlePaidStatus')
      : payment
        ? td(`payoutStatus_${payment}`, payment_status)
        : status === 'OFFERED'
          ? t('settleDue', { date: date(decision_deadline) })
          : td(`settlementStatus_${status}`, status);
  // The net has to stay third, because the list below sets the amount at index 2 in the stronger
  // type. It reuses the string from the head, so both places show the same figure.
  const parts = [
    [t('settleAssessed'), amount(offer.offered_minor)],
    [t('decisionExcess'), amount(offer.deductible_minor)],
    [t('settleNet'), net],
  ];
  return (
    <View style={styles.card}>
      <View accessible aria-label={t('settleNet') + colon(language) + net} style={styles.top}>
        <View style={styles.words}>
          <Text type="meta" color={colors.blue100}>
            {t('settleNet')}
          </Text>
          <Text type="pageTitle" color={colors.white}>
            {net}
          </Text>
          <Text type="meta" color={colors.gold100}>
            {state}
          </Text>
        </View>
        {!isNarrow && <Icon name="shield-check" size={48} color={colors.blue300} />}
      </View>
      <View style={styles.parts}>
        {parts.map(([label, amount], index) => (
          <View key={index} style={styles.part}>
            <Text type="caption" color={colors.neutral600} maxFontSizeMultiplier={1.2}>
              {label}
            </Text>
            <Text type={index === 2 ? 'label' : 'meta'} maxFontSizeMultiplier={1.2}>
              {amount}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` on the card cuts the dark head to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: radius.feature,
    borderWidth: 1,
    borderColor: colors.neutral200,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x5,
    backgroundColor: colors.navy950,
  },
  words: { flex: 1, gap: space.x1 },
  // Amounts need their whole width; one without room stands beneath.
  parts: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x3, padding: space.x4 },
  part: { flexGrow: 1, gap: space.x1 },
});
