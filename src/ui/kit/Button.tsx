/*
 * Draws the app's button in one of several looks. The variant picks a row of `variants`, which
 * gives the colours of ground, border, label, icon and spinner, the tone of the ripple and whether
 * the border thickens under high contrast. Loading and disabled both stop presses, but they look
 * different and are announced differently.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { highContrast, useHighContrast } from '../highContrast';
import { Text } from '../Text';
import { authRadius, authType, colors, space, type } from '../theme';
import { FIELD } from './field';
import { Icon } from './Icon';
import type { IconName } from './iconPaths';
import { ripple } from './ripple';
import { Spinner } from './Spinner';

interface Props {
  label: string;
  onPress?: () => void;
  icon?: IconName;
  /**
   * Taken from the table below, so a new entry there is at once a valid variant.
   */
  variant?: keyof typeof variants;
  /**
   * Puts a spinner in place of icon and label; the name that is read out stays `label`.
   */
  loading?: boolean;
  disabled?: boolean;
  size?: 'default' | 'small';
  iconPosition?: 'left' | 'right';
  hint?: string;
  /** Whether the part of the screen that the button opens is open. */
  expanded?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * The default of `iconPosition` reads `icon`, which must therefore be destructured before it.
 * Arrows and chevrons that point right follow the label, other icons precede it.
 */
export function Button({
  label,
  onPress,
  icon,
  variant = 'primary',
  loading = false,
  disabled = false,
  size = 'default',
  iconPosition = icon === 'arrow-right' || icon === 'chevron-right' ? 'right' : 'left',
  hint,
  expanded,
  style,
}: Props) {
  const strongBorder = useHighContrast();
  const look = variants[variant];
  // Covers both states for press, ripple and pressed look. The faded style hangs on `disabled`
  // alone, so a loading button keeps its full colour.
  const idle = loading || disabled;
  const brand = variant === 'brand' || variant === 'brandOutline';
  const drawing = icon && <Icon name={icon} size={20} color={look.icon} />;

  // Later styles win. A small brand button is therefore at least 48 high, not 56, and the strong
  // border of 2 replaces the outline's 1.5. The caller's `style` comes last and can override all
  // of them. The small size gets 4 more points of touch area on each side: 48 becomes 56.
  return (
    <Pressable
      role="button"
      aria-label={label}
      accessibilityHint={hint}
      aria-busy={loading}
      aria-expanded={expanded}
      disabled={disabled}
      // While it works it takes no press, but it is announced as busy, not as disabled.
      onPress={() => !idle && onPress?.()}
      android_ripple={idle ? undefined : ripple(look.dark)}
      hitSlop={size === 'small' ? 4 : undefined}
      style={({ pressed }) => [
        styles.button,
        brand && styles.brand,
        size === 'small' && styles.small,
        { backgroundColor: look.background, borderColor: look.border },
        variant === 'brandOutline' && styles.outline,
        pressed && !idle && styles.pressed,
        disabled && styles.disabled,
        strongBorder && look.bordered && styles.strongBorder,
        style,
      ]}
    >
      {loading ? (
        <Spinner color={look.spinner} />
      ) : (
        <>
          {iconPosition === 'left' && drawing}
          <Text
            maxFontSizeMultiplier={1.8}
            style={[brand ? authType.button : type.label, styles.label]}
            color={look.label}
          >
            {label}
          </Text>
          {iconPosition === 'right' && drawing}
        </>
      )}
    </Pressable>
  );
}

/**
 * For looks with a filled blue ground. They are not `bordered`, so high contrast leaves their edge
 * alone.
 */
const onBlue = {
  label: colors.white,
  icon: colors.white,
  spinner: colors.white,
  dark: true,
  bordered: false,
};
const blue = { icon: colors.blue600, spinner: colors.blue600, dark: false };

/**
 * An entry's own colours must follow the spread, or the shared ones would replace them: `danger`
 * sets its own icon colour this way, while its spinner stays blue. `tertiary` is not `bordered`,
 * as a strong border would draw a box round a button that has none.
 */
const variants = {
  primary: { ...onBlue, background: colors.blue600, border: colors.blue600 },
  secondary: {
    ...blue,
    background: colors.white,
    border: colors.neutral400,
    label: colors.navy950,
    bordered: true,
  },
  tertiary: {
    ...blue,
    background: 'transparent',
    border: 'transparent',
    label: colors.blue600,
    bordered: false,
  },
  gold: {
    background: colors.gold500,
    border: colors.gold500,
    label: colors.navy950,
    icon: colors.navy950,
    spinner: colors.navy950,
    dark: false,
    bordered: false,
  },
  danger: {
    ...blue,
    background: colors.white,
    border: colors.danger,
    label: colors.dangerText,
    icon: colors.dangerText,
    bordered: true,
  },
  brand: { ...onBlue, background: colors.brandBlue, border: colors.brandBlue },
  brandOutline: {
    ...blue,
    background: colors.white,
    border: colors.blue600,
    label: colors.blue600,
    bordered: true,
  },
};

/**
 * Heights are minimums and the label may shrink, so that enlarged or long text wraps and the
 * button grows instead of cutting it off.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.x2,
    minHeight: FIELD.height,
    paddingHorizontal: space.x3,
    paddingVertical: space.x2,
    borderRadius: FIELD.radius,
    borderWidth: 1,
    overflow: 'hidden',
  },
  brand: { minHeight: 56, borderRadius: authRadius.button },
  small: { minHeight: 48 },
  outline: { borderWidth: 1.5 },
  pressed: { opacity: 0.82 },
  disabled: { opacity: 0.48 },
  strongBorder: { borderColor: highContrast.border, borderWidth: highContrast.borderWidth },
  label: { flexShrink: 1, textAlign: 'center' },
});
