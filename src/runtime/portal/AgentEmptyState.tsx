/*
 * Fills the place of content that is empty, missing or failed to load with an icon, a title and,
 * if given, a text and a button. It is built from the portal's own card and button, and one flag
 * turns the calm look into that of a failure.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { agentColors, agentType, colors, space } from '@/ui/theme';
import { AgentButton } from './AgentButton';
import { AgentCard } from './AgentCard';

/**
 * The button needs both actionLabel and onAction; with one of them alone it is left out.
 */
interface Props {
  icon: IconName;
  title: string;
  body?: string;
  actionLabel?: string;
  onAction?: () => unknown;
  /** Something should stand here and could not be loaded. */
  failed?: boolean;
}

/**
 * A failure is announced as an alert, which has no heading level, while a plain empty state is a
 * heading of level 2. The flag also turns the circle and icon to the danger colours and gives the
 * button a refresh icon.
 */
export function AgentEmptyState({ icon, title, body, actionLabel, onAction, failed = false }: Props) {
  return (
    <AgentCard style={styles.card}>
      <View style={[styles.circle, failed && styles.failed]}>
        <Icon name={icon} size={28} color={failed ? agentColors.danger : agentColors.navy} />
      </View>
      <Text
        role={failed ? 'alert' : 'heading'}
        aria-level={failed ? undefined : 2}
        color={agentColors.heading}
        style={[agentType.cardTitle, styles.text]}
      >
        {title}
      </Text>
      {Boolean(body) && (
        <Text color={colors.neutral600} style={[agentType.secondary, styles.text, styles.body]}>
          {body}
        </Text>
      )}
      {actionLabel && onAction && (
        <AgentButton
          variant="secondary"
          icon={failed ? 'refresh-cw' : undefined}
          label={actionLabel}
          onPress={onAction}
          style={styles.button}
        />
      )}
    </AgentCard>
  );
}

/**
 * The card centres its contents, so the button has to stretch itself to get the full width. The
 * vertical padding here outweighs the card's general padding, which still holds at the sides.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: space.x3, paddingVertical: space.x6 },
  circle: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: agentColors.blueTint,
  },
  failed: { backgroundColor: agentColors.dangerBg },
  text: { textAlign: 'center' },
  body: { maxWidth: 300 },
  button: { alignSelf: 'stretch' },
});
