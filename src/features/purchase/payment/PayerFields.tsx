/*
 * Collects the operator and the phone number that a mobile-money payment is made with. Both values
 * and the phone's error belong to the form passed in; this card shows them and sends changes back
 * through setNetwork and setTyped.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { NetworkTiles } from './NetworkTiles';
import { PaymentMethodHeading } from './PaymentMethodHeading';
import type { PayForm } from './usePayForm';

interface Props {
  form: PayForm;
  disabled: boolean;
  /**
   * Placed inside the card, below the note about the PIN.
   */
  children?: ReactNode;
}

/** Who pays, and by which operator. */
export function PayerFields({ form, disabled, children }: Props) {
  const { t } = useTranslation();
  // The number is kept as it was typed, without any change here; whether it is acceptable comes
  // back as errors.phone.
  const { typed, setTyped, network, setNetwork, errors } = form;
  // The one disabled flag locks tiles and number together, so the two cannot change separately
  // while it is set.
  return (
    <Card>
      <PaymentMethodHeading />
      <NetworkTiles value={network} onChange={setNetwork} disabled={disabled} />
      <TextField
        label={t('rrMomoNumber')}
        value={typed}
        onChangeText={setTyped}
        editable={!disabled}
        keyboardType="phone-pad"
        autoComplete="tel"
        placeholder="+2376XXXXXXXX"
        error={errors.phone}
      />
      <View style={styles.note}>
        <Icon name="smartphone" size={20} color={colors.neutral600} />
        <Text type="meta" color={colors.neutral600} style={styles.words}>
          {t('coPinNote')}
        </Text>
      </View>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: space.x2 },
  words: { flex: 1 },
});
