/*
 * Lays out a centred card with a tinted icon, a title, a message and an optional action.
 * `EmptyState` and `ErrorState` both build on it and differ in icon, tint, alert and button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TintedIcon } from '../brand/TintedIcon';
import { Card } from '../kit/Card';
import type { IconName } from '../kit/iconPaths';
import { Text } from '../Text';
import { colors, space } from '../theme';

interface Props {
  icon: IconName;
  tint: 'red' | 'neutral';
  title: string;
  message: string;
  /**
   * For failures: it gives the title the alert role, which a merely empty screen does not need.
   */
  alert?: boolean;
  /**
   * Wrapped only when present; otherwise an empty box would still take up a gap in the card.
   */
  children?: ReactNode;
}

/** What stands where a screen's content would be. */
export function StateNotice({ icon, tint, title, message, alert = false, children }: Props) {
  return (
    <Card style={styles.card}>
      <TintedIcon icon={icon} tint={tint} size={56} />
      <View style={styles.words}>
        <Text type="cardTitle" role={alert ? 'alert' : undefined} style={styles.text}>
          {title}
        </Text>
        <Text color={colors.neutral600} style={styles.text}>
          {message}
        </Text>
      </View>
      {children && <View style={styles.action}>{children}</View>}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: space.x4, paddingVertical: space.x8, paddingHorizontal: space.x5 },
  words: { alignItems: 'center', gap: space.x2 },
  text: { textAlign: 'center' },
  action: { minWidth: 160 },
});
