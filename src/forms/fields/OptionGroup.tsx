/*
 * Draws a radio row for each option and keeps no state. The selected row is the one whose value
 * equals `value`, so an undefined or unknown value leaves all of them unselected, and a press
 * reports the option's value to the owner.
 */
import { StyleSheet, View } from 'react-native';
import { FieldNote } from '@/ui/kit/FieldNote';
import { fieldStyles } from '@/ui/kit/field';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';
import type { SelectOption } from './OptionSheet';
import { RadioRow } from './RadioRow';

interface Props {
  label: string;
  value?: string;
  options: readonly SelectOption[];
  onChange: (value: string) => void;
  error?: string;
  hint?: string;
  /** For a few short answers, such as yes and no. */
  sideBySide?: boolean;
}

/** One choice out of so few that all are in view. */
export function OptionGroup({ label, value, options, onChange, error, hint, sideBySide = false }: Props) {
  // An error marks each row as failing, since no single one is at fault, and its text stands once
  // below. Side by side, the rows share the width equally whatever the length of their labels.
  return (
    <View style={fieldStyles.field}>
      <Text style={fieldStyles.label}>{label}</Text>
      <View role="radiogroup" aria-label={label} style={[styles.rows, sideBySide && styles.sideBySide]}>
        {options.map((option) => (
          <RadioRow
            key={option.value}
            question={label}
            label={option.label}
            subtitle={option.subtitle}
            selected={option.value === value}
            failing={Boolean(error)}
            onPress={() => onChange(option.value)}
            style={sideBySide && styles.equal}
          />
        ))}
      </View>
      <FieldNote error={error} hint={hint} />
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: space.x2 },
  sideBySide: { flexDirection: 'row' },
  equal: { flex: 1 },
});
