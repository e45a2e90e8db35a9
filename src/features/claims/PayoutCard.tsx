/*
 * Shows how far a payout is: a chip beside the title, the caller's content, and the payment
 * reference last. `settled` alone picks the chip's tone and `state` is only its text, so the
 * caller has to keep the two in agreement. An empty reference is treated like a missing one and
 * reads as pending.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

interface Props {
  /** Where it stands, in words. */
  state: string;
  settled: boolean;
  /** The payment's, once there is one. */
  reference?: string | null;
  children?: ReactNode;
}

/** How far the money has come. */
export function PayoutCard({ state, settled, reference, children }: Props) {
  const { t } = useTranslation();
  return (
    <Card>
      <View style={styles.heading}>
        <Text type="cardTitle" style={styles.title}>
          {t('settleTracking')}
        </Text>
        <StatusChip label={state} tone={settled ? 'success' : 'warning'} />
      </View>
      {children}
      <Text type="meta">{t('settlePayRef', { ref: reference || t('settlePayRefPending') })}</Text>
    </Card>
  );
}

/**
 * The title takes the spare width and so moves the chip to the end of the row.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x2 },
  title: { flexGrow: 1, flexShrink: 1 },
});
