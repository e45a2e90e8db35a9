/*
 * Puts a tinted icon, up to two texts and something at the end into one row that can be pressed as
 * a whole. `tint` colours both the ground and the icon, and the row wraps when the texts and the
 * end don't fit side by side.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BrandTint } from '@/core/domain/tones';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/iconPaths';
import { Press } from '../kit/Press';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';
import { TintedIcon } from './TintedIcon';
import { tints } from './tints';

interface Props {
  icon: IconName;
  tint?: BrandTint;
  /**
   * Missing or empty, it draws no line at all; the same holds for `body`.
   */
  title?: string;
  body?: string;
  right?: ReactNode;
  /** In place of the texts for screen readers. */
  label?: string;
  onPress?: () => void;
}

/** A tinted notice. */
export function Banner({ icon, tint = 'blue', title, body, right, label, onPress }: Props) {
  // A chevron stands in when the banner can be pressed and `right` is null or missing. Passing
  // false leaves the end empty, since `??` lets false through.
  const end = right ?? (onPress && <Icon name="chevron-right" size={20} color={colors.navy900} />);
  return (
    <Press label={label} onPress={onPress} style={[styles.row, { backgroundColor: tints[tint].bg }]}>
      <TintedIcon icon={icon} tint={tint} size={40} />
      <View style={styles.texts}>
        {Boolean(title) && <Text type="label">{title}</Text>}
        {Boolean(body) && (
          <Text type="meta" color={colors.neutral700}>
            {body}
          </Text>
        )}
      </View>
      {end && <View style={styles.end}>{end}</View>}
    </Press>
  );
}

/**
 * The auto margin keeps the end at the right edge, also once it has wrapped onto a line of its
 * own.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x3,
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  // What stands at the end moves under texts that would have less room than this.
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 140, gap: space.x1 },
  end: { marginLeft: 'auto' },
});
