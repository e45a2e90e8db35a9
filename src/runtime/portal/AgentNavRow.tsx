/*
 * Draws one row of a list: an icon, a title with optional subtitle and status, something of the
 * caller's at the right, and a chevron. The whole row is a single Press, so its contents are
 * spoken through one label. While it is busy the row cannot be pressed, and a spinner stands where
 * the chevron was.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StatusTone } from '@/core/domain/tones';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Press } from '@/ui/kit/Press';
import { Spinner } from '@/ui/kit/Spinner';
import { Text } from '@/ui/Text';
import { agentColors, agentIcon, agentLayout, agentType, colors, space } from '@/ui/theme';
import { AgentStatusChip } from './AgentStatusChip';

interface Props {
  icon: IconName;
  title: string;
  subtitle?: string | null;
  /**
   * Without it no chip is drawn, even if a tone or a label for the status is given.
   */
  status?: string;
  statusTone?: StatusTone;
  /** In place of the text of the status. */
  statusLabel?: string;
  /**
   * Stands before the chevron or spinner and does not replace them.
   */
  right?: ReactNode;
  onPress?: () => unknown;
  danger?: boolean;
  /** A line above the row. */
  divider?: boolean;
  busy?: boolean;
  /**
   * When false, the end of the row stays empty, though a busy row still shows its spinner there.
   */
  chevron?: boolean;
  /** Whether what the row unfolds is open. */
  expanded?: boolean;
  /** In place of the texts for screen readers. */
  label?: string;
}

/**
 * The spoken label falls back to title and subtitle joined by a comma: "Claims" and "2 open" give
 * "Claims, 2 open", and a missing subtitle leaves no stray comma. The status is not part of it, so
 * a caller who wants it spoken there passes a label.
 */
export function AgentNavRow({
  icon,
  title,
  subtitle,
  status,
  statusTone,
  statusLabel,
  right,
  onPress,
  danger = false,
  divider = true,
  busy = false,
  chevron = true,
  expanded,
  label = [title, subtitle].filter(Boolean).join(', '),
}: Props) {
  return (
    <Press
      label={label}
      aria-busy={busy}
      aria-expanded={expanded}
      disabled={busy}
      onPress={onPress}
      style={[styles.row, divider && styles.divider]}
      pressedStyle={styles.pressed}
    >
      <Icon
        name={icon}
        size={agentIcon.row}
        color={danger ? agentColors.danger : agentIcon.color}
        strokeWidth={agentIcon.stroke}
      />
      <View style={styles.texts}>
        <Text color={danger ? colors.dangerText : agentColors.text} style={agentType.cardTitle}>
          {title}
        </Text>
        {Boolean(subtitle) && (
          <Text color={colors.neutral600} style={agentType.secondary}>
            {subtitle}
          </Text>
        )}
        {status && <AgentStatusChip status={status} tone={statusTone} label={statusLabel} />}
      </View>
      {right}
      {busy ? (
        <Spinner color={agentColors.actionBlue} />
      ) : (
        chevron && (
          <Icon
            name="chevron-right"
            size={agentIcon.small}
            color={danger ? agentColors.danger : agentColors.muted}
          />
        )
      )}
    </Press>
  );
}

/**
 * A pressed row keeps its full opacity and changes its ground instead. The texts take up the free
 * width, which pushes whatever follows them to the right edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    minHeight: agentLayout.rowMinHeight,
    paddingHorizontal: agentLayout.cardPadding,
    paddingVertical: space.x3,
    overflow: 'hidden',
  },
  divider: { borderTopWidth: 1, borderTopColor: agentColors.border },
  pressed: { opacity: 1, backgroundColor: agentColors.surfaceSoft },
  texts: { flex: 1, gap: space.x1 },
});
