import { type Ref, useId, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { useScaledText } from '../fontScale';
import { highContrast, useHighContrast } from '../highContrast';
import { Text } from '../Text';
import { colors, space, type } from '../theme';
import { FieldNote } from './FieldNote';
import { FIELD, fieldStyles, spokenHint } from './field';

interface Props extends TextInputProps {
  label: string;
  error?: string;
  hint?: string;
  ref?: Ref<TextInput>;
}

export function TextField({ label, error, hint, style, onFocus, onBlur, ...input }: Props) {
  const [focused, setFocused] = useState(false);
  const strongBorder = useHighContrast();
  const disabled = input.editable === false;
  const labelId = useId();
  const name = input['aria-label'] ?? input.accessibilityLabel ?? label;
  const look = [
    styles.input,
    input.multiline && styles.multiline,
    strongBorder && styles.strongBorder,
    focused && styles.focused,
    Boolean(error) && styles.failing,
    disabled && styles.disabled,
    style,
  ];

  return (
    <View style={fieldStyles.field}>
      <Text nativeID={labelId} style={fieldStyles.label}>
        {label}
      </Text>
      <TextInput
        aria-label={name}
        // Android says a filled field's text in place of its name, and then whose label it has.
        // Only another text takes an id back there: without one the field would keep it.
        accessibilityLabelledBy={input.value && name === label ? labelId : ''}
        accessibilityHint={spokenHint(error, hint)}
        aria-disabled={disabled}
        placeholderTextColor={colors.neutral500}
        selectionColor={colors.blue600}
        {...input}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={useScaledText(look)}
      />
      <FieldNote error={error} hint={hint} />
    </View>
  );
}

/** A wider border takes its room from the padding, so that the text stands still when the field gets focus. */
const ring = (color: string) => ({ ...FIELD.ring(color), paddingHorizontal: FIELD.padX - 1 });

const styles = StyleSheet.create({
  input: {
    ...type.body,
    color: colors.navy950,
    minHeight: FIELD.height,
    paddingHorizontal: FIELD.padX,
    paddingVertical: space.x3,
    borderWidth: 1,
    borderColor: colors.neutral400,
    borderRadius: FIELD.radius,
    backgroundColor: colors.white,
    // The border shows the focus; a browser would draw its own ring over it.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  multiline: { minHeight: 96, textAlignVertical: 'top' },
  strongBorder: ring(highContrast.border),
  focused: ring(colors.blue600),
  failing: ring(colors.danger),
  disabled: { backgroundColor: colors.neutral100, color: colors.neutral600, borderColor: colors.neutral200 },
});
