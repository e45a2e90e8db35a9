/*
 * Draws a card with a claim's current status: a tinted shield, the status chip, the date if there
 * is one, and a sentence on what the status means. The one `status` value is handed separately to
 * the tone, the chip and the message key, so the icon, the chip and the sentence follow the same
 * input. A missing status is passed on as it is; the functions that receive it decide what to
 * show.
 */
import { StyleSheet, View } from 'react-native';
import { claimTone } from '@/core/domain/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { ClaimStatusChip } from './ClaimStatusChip';
import { claimStatusMessageKey } from './claimNextSteps';

/**
 * Gold serves warning, info and neutral alike, so only danger and success change the shield's
 * colour.
 */
const TINTS = { danger: 'red', success: 'green', warning: 'gold', info: 'gold', neutral: 'gold' } as const;

/** Where the claim stands, and since when, if that is known. */
export function ClaimStatusCard({ status, since }: { status?: string | null; since?: string | null }) {
  const { t, date } = useTranslation();
  return (
    <Card>
      <Text type="cardTitle">{t('claimCurrentStatus')}</Text>
      <View style={styles.row}>
        <TintedIcon icon="shield-check" tint={TINTS[claimTone(status)]} size={48} />
        <View style={styles.texts}>
          <View style={styles.state}>
            <ClaimStatusChip status={status} />
            {Boolean(since) && (
              <Text type="meta" color={colors.neutral600}>
                {date(since)}
              </Text>
            )}
          </View>
          <Text type="meta" color={colors.neutral700}>
            {t(claimStatusMessageKey(status))}
          </Text>
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.x3 },
  texts: { flex: 1, gap: space.x2 },
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x2 },
});
