/*
 * Lays out a centred card with an icon on a coloured tile, a title, a message and whatever the
 * caller puts below. The tint picks the tile's two colours from a local table.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../kit/Card';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/icons';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';

interface Props {
  icon: IconName;
  tint: 'red' | 'neutral';
  title: string;
  message: string;
  /**
   * Gives the title the alert role, so assistive technology can treat it as urgent.
   */
  alert?: boolean;
  /**
   * Placed directly in the card, so its gap and centring apply to them too.
   */
  children?: ReactNode;
}

/** What stands where a screen's content would be. */
export function Notice({ icon, tint, title, message, alert = false, children }: Props) {
  return (
    <Card style={styles.card}>
      <View style={[styles.tile, { backgroundColor: tints[tint].background }]}>
        <Icon name={icon} size={28} color={tints[tint].icon} />
      </View>
      <View style={styles.words}>
        <Text type="cardTitle" role={alert ? 'alert' : undefined} style={styles.text}>
          {title}
        </Text>
        <Text color={colors.neutral600} style={styles.text}>
          {message}
        </Text>
      </View>
      {children}
    </Card>
  );
}

/**
 * The keys must cover every value of `tint`, as the lookup has no fallback. It may stand below the
 * component because it is read only on rendering.
 */
const tints = {
  red: { background: colors.dangerSoft, icon: colors.danger },
  neutral: { background: colors.neutral100, icon: colors.navy800 },
};

const styles = StyleSheet.create({
  tile: { width: 56, height: 56, borderRadius: radius.card, alignItems: 'center', justifyContent: 'center' },
  card: { alignItems: 'center', gap: space.x4, paddingVertical: space.x8, paddingHorizontal: space.x5 },
  words: { alignItems: 'center', gap: space.x2 },
  text: { textAlign: 'center' },
});
