/*
 * Puts the heading for the payment method above a short line with a lock. It takes no props and
 * holds no state, so the cards that ask for or show a payment method can use it without passing
 * anything.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export function PaymentMethodHeading() {
  const { t } = useTranslation();
  return (
    <View style={styles.heading}>
      <SectionHeading title={t('rrPaymentMethod')} />
      <View style={styles.note}>
        <Icon name="lock" size={16} color={colors.successText} />
        <Text type="meta" color={colors.successText}>
          {t('rrSecure')}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { gap: space.x1 },
  note: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
});
