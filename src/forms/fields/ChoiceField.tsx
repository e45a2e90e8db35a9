import { Pressable, StyleSheet, View } from 'react-native';
import { highContrast, useHighContrast } from '@/ui/highContrast';
import { FieldNote } from '@/ui/kit/FieldNote';
import { fieldStyles, spokenHint } from '@/ui/kit/field';
import { Icon } from '@/ui/kit/Icon';
import { Spinner } from '@/ui/kit/Spinner';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

interface Props {
  label: string;
  /** The choice in words; the placeholder stands in for it. */
  chosen?: string;
  /** Stands before the choice, and is not read out. */
  count?: string;
  placeholder: string;
  /** How a screen reader says that there is no choice. */
  notChosen: string;
  /** Shown in place of the choice, until a press has mended it. */
  problem?: string;
  error?: string;
  hint?: string;
  expanded: boolean;
  busy?: boolean;
  disabled?: boolean;
  /** Marked as wrong; what is wrong stands elsewhere. */
  failing?: boolean;
  /** One of several beside each other. */
  compact?: boolean;
  onPress: () => void;
}

/** The closed field of a choice that is made in a sheet. */
export function ChoiceField({
  label,
  chosen,
  count,
  placeholder,
  notChosen,
  problem,
  error,
  hint,
  expanded,
  busy = false,
  disabled = false,
  failing = Boolean(error),
  compact = false,
  onPress,
}: Props) {
  const strongBorder = useHighContrast();
  return (
    <View style={fieldStyles.field}>
      <Text style={fieldStyles.label}>{label}</Text>
      <Pressable
        role="combobox"
        aria-label={`${label}: ${chosen || notChosen}`}
        accessibilityHint={spokenHint(problem ?? error, hint)}
        aria-expanded={expanded}
        aria-busy={busy}
        disabled={disabled}
        onPress={onPress}
        style={({ pressed }) => [
          fieldStyles.control,
          styles.control,
          compact && styles.compact,
          strongBorder && styles.strongBorder,
          pressed && fieldStyles.controlPressed,
          failing && fieldStyles.controlError,
          disabled && fieldStyles.controlDisabled,
        ]}
      >
        <Text
          style={[
            fieldStyles.value,
            !chosen && fieldStyles.placeholder,
            disabled && fieldStyles.disabledText,
            Boolean(problem) && styles.problem,
          ]}
        >
          {problem || (chosen ? [count, chosen].filter(Boolean).join(' · ') : placeholder)}
        </Text>
        {busy ? (
          <Spinner />
        ) : (
          <Icon
            name="chevron-down"
            size={compact ? 16 : 20}
            color={disabled ? colors.neutral400 : colors.neutral700}
          />
        )}
      </Pressable>
      <FieldNote error={error} hint={hint} />
    </View>
  );
}

const styles = StyleSheet.create({
  control: { paddingVertical: space.x2 },
  strongBorder: { borderColor: highContrast.border, borderWidth: highContrast.borderWidth },
  compact: { paddingHorizontal: space.x3, gap: space.x1 },
  problem: { color: colors.dangerText },
});
