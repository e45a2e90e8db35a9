/*
 * Puts its children on a bordered, rounded surface that can be pressed as a whole when it is given
 * an action.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Press } from '@/ui/kit/Press';
import { agentColors, agentLayout } from '@/ui/theme';

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  padded?: boolean;
  tone?: 'default' | 'danger';
  onPress?: () => unknown;
  /** What screen readers say of a card that can be pressed. */
  label?: string;
}

/**
 * The caller's style comes last and so wins over padding and tone. Rows that bring their own side
 * padding, as AgentNavRow does, want padded set to false, or they are indented twice.
 */
export function AgentCard({ children, style, padded = true, tone = 'default', onPress, label }: Props) {
  return (
    <Press
      label={label}
      onPress={onPress}
      style={[styles.card, padded && styles.padded, tone === 'danger' && styles.danger, style]}
    >
      {children}
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    backgroundColor: agentColors.surface,
    borderWidth: 1,
    borderColor: agentColors.border,
    borderRadius: agentLayout.cardRadius,
  },
  padded: { padding: agentLayout.cardPadding },
  danger: { backgroundColor: agentColors.dangerBg, borderColor: agentColors.dangerBorder },
});
