/*
 * Draws the closed box of a choice and holds no state of its own: the caller's onPress decides
 * what a press does, and the caller passes back the chosen words and whether the sheet is
 * expanded. The box shows the problem, else the choice, else the placeholder, and an empty string
 * counts as absent. A screen reader still hears the choice in the label, with the problem as its
 * hint.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { highContrast, useHighContrast } from '@/ui/highContrast';
import { fieldStyles } from '@/ui/kit/field';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { FieldNote } from './FieldNote';

interface Props {
  label: string;
  /** The choice in words; the placeholder stands in for it. */
  chosen?: string;
  placeholder: string;
  /** How a screen reader says that there is no choice. */
  notChosen: string;
  /** Shown in place of the choice, until a press has mended it. */
  problem?: string;
  /**
   * Colours the box and takes the place of the hint beneath it.
   */
  error?: string;
  hint?: string;
  expanded: boolean;
  /**
   * Swaps the chevron for a spinner, but presses still go through: only disabled stops them.
   */
  busy?: boolean;
  /**
   * Checked inside the press handler, so onPress is not called while this is true.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** The closed field of a choice that is made in a sheet. */
export function ChoiceField({
  label,
  chosen,
  placeholder,
  notChosen,
  problem,
  error,
  hint,
  expanded,
  busy = false,
  disabled = false,
  onPress,
}: Props) {
  // Comes right after the base style, so the pressed, error and disabled styles win where they set
  // the same property.
  const strongBorder = useHighContrast();
  return (
    <View style={fieldStyles.field}>
      <Text style={fieldStyles.label}>{label}</Text>
      <Pressable
        role="combobox"
        aria-label={`${label}: ${chosen || notChosen}`}
        accessibilityHint={problem ?? hint}
        aria-expanded={expanded}
        aria-busy={busy}
        aria-disabled={disabled}
        onPress={() => !disabled && onPress()}
        style={({ pressed }) => [
          fieldStyles.control,
          strongBorder && styles.strongBorder,
          pressed && !disabled && fieldStyles.controlPressed,
          Boolean(error) && fieldStyles.controlError,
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
          {problem || chosen || placeholder}
        </Text>
        {busy ? (
          <View aria-hidden>
            <ActivityIndicator size="small" color={colors.blue600} />
          </View>
        ) : (
          <Icon name="chevron-down" color={disabled ? colors.neutral400 : colors.neutral700} />
        )}
      </Pressable>
      <FieldNote error={error} hint={hint} />
    </View>
  );
}

const styles = StyleSheet.create({
  strongBorder: { borderColor: highContrast.border, borderWidth: highContrast.borderWidth },
  problem: { color: colors.dangerText },
});
