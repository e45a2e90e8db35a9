/*
 * Shows whether the app lock is on, with a toggle to switch it and the text of the lock policy.
 * One flag sets the icon's tint, the toggle, and the words and tone of the chip, so these can't
 * disagree.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Toggle } from '@/ui/kit/Toggle';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useLockPolicyText } from './useLockPolicyText';

interface Props {
  on: boolean;
  /**
   * Disables the toggle only; the card goes on showing the state in on.
   */
  busy: boolean;
  /**
   * Gets no new state: the parent works it out, and the card changes when on does.
   */
  onSwitch: () => void;
}

export function AppLockCard({ on, busy, onSwitch }: Props) {
  const { t } = useTranslation();
  const policy = useLockPolicyText();

  return (
    <Card>
      <View style={styles.row}>
        <TintedIcon icon="fingerprint-pattern" tint={on ? 'green' : 'blue'} />
        <Text type="cardTitle" style={styles.title}>
          {t('secBiometricLogin')}
        </Text>
        <Toggle label={t('secBiometricLogin')} on={on} disabled={busy} onChange={onSwitch} />
      </View>
      <Text color={colors.neutral700}>{t('biometricBody')}</Text>
      <StatusChip label={t(on ? 'biometricOn' : 'biometricOff')} tone={on ? 'success' : 'warning'} />
      <Text type="meta" color={colors.neutral600}>
        {policy}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  title: { flex: 1 },
});
