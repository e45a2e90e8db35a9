/*
 * Draws a button of the agents' portal in one of three looks, with an optional icon before its
 * label. The variant picks a set of colours, and the shared Press takes the touch and the spoken
 * label. While it is loading, a spinner takes the place of icon and text, but the label is still
 * handed to Press.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Press } from '@/ui/kit/Press';
import { Spinner } from '@/ui/kit/Spinner';
import { Text } from '@/ui/Text';
import { agentColors, agentIcon, agentLayout, agentType, colors } from '@/ui/theme';

/**
 * The keys are the variants a caller may name, so a new entry here is at once a valid variant. The
 * ink colours icon, text and spinner alike.
 */
const LOOKS = {
  primary: {
    ink: agentColors.surface,
    ground: agentColors.actionBlue,
    border: agentColors.actionBlue,
    dark: true,
  },
  secondary: {
    ink: agentColors.actionBlue,
    ground: agentColors.surface,
    border: agentColors.borderStrong,
    dark: false,
  },
  danger: {
    ink: colors.dangerText,
    ground: agentColors.surface,
    border: agentColors.dangerBorder,
    dark: false,
  },
};

interface Props {
  label: string;
  onPress?: () => unknown;
  variant?: keyof typeof LOOKS;
  icon?: IconName;
  loading?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function AgentButton({
  label,
  onPress,
  variant = 'primary',
  icon,
  loading = false,
  disabled = false,
  style,
}: Props) {
  const { ink, ground, border, dark } = LOOKS[variant];
  // Loading blocks the button just as disabling does, so that an action under way is not started
  // twice. Both fade it, but only loading marks it as busy.
  const isIdle = loading || disabled;
  return (
    <Press
      label={label}
      aria-busy={loading}
      disabled={isIdle}
      dark={dark}
      onPress={onPress}
      style={[styles.button, { backgroundColor: ground, borderColor: border }, isIdle && styles.idle, style]}
    >
      {loading ? (
        <Spinner color={ink} />
      ) : (
        <>
          {icon && <Icon name={icon} size={agentIcon.action} color={ink} strokeWidth={agentIcon.stroke} />}
          <Text color={ink} maxFontSizeMultiplier={1.8} style={styles.label}>
            {label}
          </Text>
        </>
      )}
    </Press>
  );
}

/**
 * The height is a minimum, because the label may grow to 1.8 times its size or wrap onto more
 * lines.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: agentLayout.rowGap,
    minHeight: agentLayout.primaryButtonHeight,
    paddingHorizontal: agentLayout.cardPadding,
    paddingVertical: agentLayout.rowGap,
    borderWidth: 1,
    borderRadius: agentLayout.buttonRadius,
    overflow: 'hidden',
  },
  idle: { opacity: 0.5 },
  label: { ...agentType.button, flexShrink: 1, textAlign: 'center' },
});
