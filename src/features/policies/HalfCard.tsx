/*
 * Provides the shared frame of the small pressable cards: icon, title and chevron in a head row,
 * with the caller's content below. The whole card is the press target.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

interface Props {
  icon: IconName;
  title: string;
  /** The whole card for screen readers. */
  spoken: string;
  /**
   * Required, because the chevron in the head is drawn in any case and tells the reader that the
   * card leads somewhere.
   */
  onPress: () => void;
  children: ReactNode;
}

/** One of two cards that share a row. */
export function HalfCard({ icon, title, spoken, onPress, children }: Props) {
  return (
    <Card onPress={onPress} accessibilityLabel={spoken} style={styles.card}>
      <View style={styles.head}>
        <Icon name={icon} size={20} color={colors.navy800} />
        <Text type="meta" color={colors.neutral600} style={styles.title}>
          {title}
        </Text>
        <Icon name="chevron-right" size={18} color={colors.neutral500} />
      </View>
      {children}
    </Card>
  );
}

/**
 * `flex: 1` on the card splits the row evenly between neighbours. The same on the title fills the
 * space between the icons, which keeps the chevron at the right edge and lets a long title wrap.
 */
const styles = StyleSheet.create({
  card: { flex: 1, padding: space.x3, gap: space.x2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x1 },
  title: { flex: 1 },
});
