/*
 * Draws one requirement as a pressable row with the role of a checkbox. Two things are kept apart:
 * the tick tells whether the requirement is met, while border and background tell whether the next
 * file is for it. Both come from the parent, and a press only calls `onPress`, so it ticks nothing
 * by itself.
 */
import { StyleSheet, View } from 'react-native';
import type { EvidenceRequirement } from '@/core/api/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { TickBox } from '@/ui/kit/TickBox';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

interface Props {
  requirement: EvidenceRequirement;
  /** Undefined while that is not known. */
  met: boolean | undefined;
  /** The next file is for this one. */
  selected: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** Something that the insurer needs; a press says that the next file is for it. */
export function RequirementRow({ requirement, met, selected, disabled, onPress }: Props) {
  const { t, td } = useTranslation();
  const { key, guidance, required, status } = requirement;
  // `undefined` becomes 'mixed', so a state that is not known yet is neither shown nor read out as
  // unmet; `false` is kept, which `||` would not do.
  const checked = met ?? 'mixed';
  // An empty label falls back to the translation as well. Screen readers get the label and the
  // guidance joined by a full stop, and the label alone if there is no guidance.
  const label = requirement.label || td(`evidence_${key}`, key);
  return (
    <Press
      role="checkbox"
      aria-checked={checked}
      label={[label, guidance].filter(Boolean).join('. ')}
      accessibilityHint={disabled ? undefined : t('claimUploadNow')}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, selected && styles.selected]}
    >
      <TickBox checked={checked} />
      <View style={styles.texts}>
        <Text type="label">{[label, !required && t('mdOptional')].filter(Boolean).join(' ')}</Text>
        {Boolean(guidance) && (
          <Text type="meta" color={colors.neutral600}>
            {guidance}
          </Text>
        )}
        {status === 'REJECTED' && (
          <Text type="meta" color={colors.dangerText}>
            {t('claimRequirementRejected')}
          </Text>
        )}
      </View>
      <Icon name="file-text" color={colors.neutral500} />
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x4,
    backgroundColor: colors.white,
    borderWidth: 1.5,
    borderColor: colors.neutral200,
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  selected: { borderColor: colors.blue600, backgroundColor: colors.blue50 },
  texts: { flex: 1, gap: space.x1 },
});
