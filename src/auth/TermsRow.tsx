/*
 * A checkbox for accepting the terms, with a link to them in its label and an error note below.
 * The tick shows what the parent passes in, and a tap reports the opposite.
 */
import { router } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldNote } from '@/ui/kit/FieldNote';
import { TickBox } from '@/ui/kit/TickBox';
import { Text } from '@/ui/Text';
import { authColors, space } from '@/ui/theme';

interface Props {
  accepted: boolean;
  onChange: (accepted: boolean) => void;
  error?: string;
}

export function TermsRow({ accepted, onChange, error }: Props) {
  const { t } = useTranslation();
  // Shared by the row and the box, yet one tap toggles once, because the innermost pressable takes
  // the touch. For the same reason a tap on the link opens the terms and leaves the tick alone.
  const toggle = () => onChange(!accepted);
  return (
    <View>
      {/* The whole row can be tapped; a screen reader finds the box and the link in it, each by itself. */}
      <Pressable accessible={false} tabIndex={-1} onPress={toggle} style={styles.row}>
        <Pressable
          role="checkbox"
          aria-checked={accepted}
          aria-label={`${t('agreeTo')} ${t('agreeToTerms')}`}
          onPress={toggle}
          hitSlop={12}
        >
          <TickBox checked={accepted} />
        </Pressable>
        <Text type="label" color={authColors.textSecondary} style={styles.text}>
          {t('agreeTo')}{' '}
          <Text role="link" color={authColors.blue500} onPress={() => router.push('/terms')}>
            {t('agreeToTerms')}
          </Text>
          .
        </Text>
      </Pressable>
      <FieldNote error={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3, minHeight: 48 },
  text: { flex: 1 },
});
