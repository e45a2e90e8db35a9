import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BrandTint } from '@/core/domain/tones';
import { useFontScale } from '../fontScale';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/iconPaths';
import { StatusChip } from '../kit/StatusChip';
import { Text } from '../Text';
import { colors, space, type } from '../theme';
import { useIsNarrow } from '../useColumns';
import { longestWord } from '../wordsFit';
import { TintedIcon } from './TintedIcon';

interface Props {
  icon?: IconName;
  label: string;
  /** A dash when it is absent; an empty text leaves the place empty. */
  value?: string | null;
  valueNode?: ReactNode;
  /** A state in the place of the value. One too long to stand beside the label goes below it, its words whole. */
  chip?: ComponentProps<typeof StatusChip>;
  strong?: boolean;
  tint?: BrandTint;
  compact?: boolean;
}

/** For a `valueNode` with words of its own. */
export const compactText = { fontSize: 14, lineHeight: 20 };

/** A longer word, such as an e-mail address, breaks: the label must stay readable. */
const MOST_NEEDED = 160;

export function DetailRow({ icon, label, value, valueNode, chip, strong = false, tint, compact }: Props) {
  const isNarrow = useIsNarrow();
  const small = (compact ?? isNarrow) && styles.compact;
  const { fontSize } = small || type.body;
  // A number with hyphens, too, finds room for all of it.
  const needed = longestWord([String(value ?? '—').replaceAll('-', '_')], fontSize * useFontScale());
  return (
    <View style={[styles.row, (chip || isNarrow) && styles.wrapped]}>
      {icon &&
        (tint ? (
          <TintedIcon icon={icon} tint={tint} size={40} />
        ) : (
          <Icon name={icon} color={colors.navy800} />
        ))}
      <Text
        color={colors.neutral600}
        style={[styles.label, icon && (isNarrow ? styles.narrow : styles.besideIcon), small]}
      >
        {label}
      </Text>
      {chip ? (
        <View style={styles.chip}>
          <StatusChip {...chip} />
        </View>
      ) : (
        <View style={[styles.value, !valueNode && { flexBasis: Math.min(needed, MOST_NEEDED) }]}>
          {valueNode ?? <Text style={[styles.text, strong && styles.strong, small]}>{value ?? '—'}</Text>}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3, minHeight: 36 },
  wrapped: { flexWrap: 'wrap', rowGap: space.x1 },
  // Gives way to a number beside it.
  label: { maxWidth: '50%', flexShrink: 1 },
  besideIcon: { maxWidth: '45%' },
  narrow: { maxWidth: '38%' },
  value: { flexGrow: 1, flexBasis: 0, flexDirection: 'row', justifyContent: 'flex-end' },
  chip: { marginLeft: 'auto' },
  text: { flexShrink: 1, textAlign: 'right' },
  strong: { fontFamily: type.cardTitle.fontFamily },
  compact: compactText,
});
