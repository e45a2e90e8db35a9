import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { agentColors, agentType, colors } from '@/ui/theme';
import { AgentButton } from './AgentButton';
import { AgentCard } from './AgentCard';
import { AgentSkeleton } from './AgentSkeleton';

interface Props<Data> {
  loading: boolean;
  error?: unknown;
  data: Data | null | undefined;
  /** Comes with the load state: `<AgentLoadGate {...useLoad(...)}>`. */
  reload: () => unknown;
  /** How many stand in for the content. */
  rows?: number;
  children: (data: NonNullable<Data>) => ReactNode;
}

/** What an agent's screen shows: its data as soon as there is any, until then that it comes or failed. */
export function AgentLoadGate<Data>({ loading, error, data, reload, rows = 4, children }: Props<Data>) {
  const { t } = useTranslation();
  if (data !== undefined && data !== null) return children(data);
  if (loading || !error) return <AgentSkeleton rows={rows} />;
  return (
    <AgentCard style={styles.card}>
      <Icon name="cloud-off" size={28} color={agentColors.danger} />
      <Text role="alert" color={agentColors.heading} style={[agentType.cardTitle, styles.text]}>
        {t('loadErrorTitle')}
      </Text>
      <Text color={colors.neutral600} style={[agentType.secondary, styles.text]}>
        {t('loadErrorBody')}
      </Text>
      <AgentButton
        variant="secondary"
        icon="refresh-cw"
        label={t('retry')}
        onPress={reload}
        style={styles.button}
      />
    </AgentCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 10, paddingVertical: 24 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
