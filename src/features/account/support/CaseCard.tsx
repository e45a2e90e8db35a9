/*
 * Draws one support case as a pressable card: reference, subject, category and date on top, a
 * status chip below, and a line about the next update while the case is open. Tone, openness and
 * the next-update words come from `supportCases`, which keeps the card in step with the case
 * summary.
 */
import { StyleSheet, View } from 'react-native';
import type { SupportCase } from '@/core/api/support';
import type { BrandTint, StatusTone } from '@/core/domain/tones';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { caseTone, isClosedCase, nextUpdate } from './supportCases';

/**
 * `caseTone` also gives 'success', for an open case that does not wait for the customer; it has no
 * entry here, so that icon gets an undefined tint.
 */
const TINTS: Partial<Record<StatusTone, BrandTint>> = { neutral: 'neutral', warning: 'gold' };

export function CaseCard({ record, onPress }: { record: SupportCase; onPress: () => void }) {
  const translator = useTranslation();
  const { t, td, date, language } = translator;
  const { reference, subject, status, category, created_at } = record;
  const tone = caseTone(record);
  // Shared by the chip and the accessibility label, so what is read out matches what is seen.
  const words = td(`supportStatus_${status}`, status);

  return (
    <Card onPress={onPress} accessibilityLabel={[reference, subject, words].filter(Boolean).join(', ')}>
      <View style={styles.row}>
        <TintedIcon icon="ticket" tint={TINTS[tone]} />
        <View style={styles.texts}>
          <Text type="label">{reference}</Text>
          <Text>{subject}</Text>
          <Text type="meta" color={colors.neutral600}>
            {`${td(`supportCategory_${category}`, category)} · ${date(created_at)}`}
          </Text>
        </View>
        <Icon name="chevron-right" size={20} color={colors.neutral500} />
      </View>
      <StatusChip label={words} tone={tone} />
      {!isClosedCase(record) && (
        <Text type="meta" color={colors.neutral600}>
          {t('supportNextUpdate') + colon(language) + nextUpdate(record, translator)}
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
});
