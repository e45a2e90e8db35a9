/*
 * Draws a form field: an icon, a TextInput and, for passwords, an eye button in one bordered row,
 * with the error note below. Its own state is only whether the text is hidden and whether the
 * field has focus; the value stays with the caller. The caller's input props are spread in the
 * middle, so what stands before them is a default and what stands after them wins.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useScaledText } from '@/ui/fontScale';
import { FieldNote } from '@/ui/kit/FieldNote';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Press } from '@/ui/kit/Press';
import { authColors, authIcon, authRadius, authType, colors, space } from '@/ui/theme';

interface Props extends TextInputProps {
  icon: IconName;
  /**
   * Turns the border red, fills the note and becomes the accessibility hint of the input.
   */
  error?: string;
  /** For passwords: hidden at first, with a button that shows them. */
  secureToggle?: boolean;
}

export function AuthTextField({ icon, error, secureToggle = false, style, ...input }: Props) {
  const { t } = useTranslation();
  // Belongs to this one field, so showing a password leaves the field that confirms it hidden.
  // Without secureToggle it has no effect, and the caller's secureTextEntry counts.
  const [hidden, setHidden] = useState(true);
  const [focused, setFocused] = useState(false);

  // Later styles win, so a focused field with an error has the red border, not the blue one. Only
  // an editable of exactly false greys the field, since leaving it out means it can be edited.
  // useScaledText is a hook called within this JSX, so no early return may go above it.
  return (
    <View style={styles.field}>
      <View
        style={[
          styles.row,
          focused && styles.focused,
          Boolean(error) && styles.failing,
          input.editable === false && styles.disabled,
        ]}
      >
        <Icon
          name={icon}
          size={authIcon.normal}
          strokeWidth={authIcon.strokeWidth}
          color={authColors.slate500}
        />
        <TextInput
          // It names a filled field too: Android says the placeholder after the text.
          aria-label={input.placeholder}
          accessibilityHint={error}
          placeholderTextColor={colors.neutral500}
          selectionColor={authColors.blue500}
          {...input}
          secureTextEntry={secureToggle ? hidden : input.secureTextEntry}
          onFocus={(event) => {
            // These handlers stand after the spread, or a caller's onFocus would replace them and
            // the border would not change; so the caller's has to be called from here.
            setFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            input.onBlur?.(event);
          }}
          style={useScaledText([styles.input, !secureToggle && styles.last, style])}
        />
        {secureToggle && (
          <Press
            label={t(hidden ? 'showPassword' : 'hidePassword')}
            onPress={() => setHidden(!hidden)}
            style={styles.eye}
          >
            <Icon
              name={hidden ? 'eye-off' : 'eye'}
              size={authIcon.normal}
              strokeWidth={authIcon.strokeWidth}
              color={authColors.slate500}
            />
          </Press>
        )}
      </View>
      <FieldNote error={error} />
    </View>
  );
}

/**
 * The border keeps its width in every state and changes colour alone, so nothing shifts on focus.
 * last pads the end of the text where no eye button follows.
 */
const styles = StyleSheet.create({
  field: { gap: space.x1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    minHeight: 56,
    paddingLeft: space.x4,
    borderWidth: 1.5,
    borderColor: colors.neutral400,
    borderRadius: authRadius.md,
    backgroundColor: authColors.white,
  },
  focused: { borderColor: authColors.blue500 },
  failing: { borderColor: authColors.danger },
  disabled: { backgroundColor: colors.neutral100 },
  input: {
    ...authType.body,
    // A line height of its own moves the text of a one-line field out of its middle.
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    color: authColors.navy950,
    // The row's border shows the focus; a browser would draw its own ring inside it.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  last: { paddingRight: space.x4 },
  eye: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
