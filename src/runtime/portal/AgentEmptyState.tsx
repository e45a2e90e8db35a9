import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { agentColors, agentType, colors } from '@/ui/theme';
import { AgentButton } from './AgentButton';
import { AgentCard } from './AgentCard';

interface Props {
  icon: IconName;
  title: string;
  body?: string;
  actionLabel?: string;
  onAction?: () => unknown;
}

export function AgentEmptyState({ icon, title, body, actionLabel, onAction }: Props) {
  return (
    <AgentCard style={styles.card}>
      <View style={styles.circle}>
        <Icon name={icon} size={28} color={agentColors.navy} />
      </View>
      <Text
        role="heading"
        aria-level={2}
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
        <AgentButton variant="secondary" label={actionLabel} onPress={onAction} style={styles.button} />
      )}
    </AgentCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 10, paddingVertical: 24 },
  circle: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: agentColors.blueTint,
  },
  text: { textAlign: 'center' },
  body: { maxWidth: 300 },
  button: { alignSelf: 'stretch' },
});
