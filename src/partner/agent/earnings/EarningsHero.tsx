import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { HeritageAccent } from '@/runtime/portal/HeritageAccent';
import { Text } from '@/ui/Text';
import { agentColors, agentLayout, agentType, colors } from '@/ui/theme';

interface Props {
  title?: string;
  amount: string;
  /** What the amount counts, or what holds for it. */
  note?: string;
  /** What screen readers say in place of the texts. */
  label?: string;
  children?: ReactNode;
}

/** The amount that a screen is about. */
export function EarningsHero({ title, amount, note, label, children }: Props) {
  return (
    <AgentCard style={styles.hero}>
      <HeritageAccent />
      {title && (
        <Text color={colors.neutral600} style={styles.title}>
          {title}
        </Text>
      )}
      <Text aria-label={label} color={agentColors.heading} style={agentType.heroAmount}>
        {amount}
      </Text>
      {note && (
        <Text color={colors.neutral600} style={agentType.secondary}>
          {note}
        </Text>
      )}
      {children}
    </AgentCard>
  );
}

const styles = StyleSheet.create({
  hero: { gap: agentLayout.rowGap },
  title: { ...agentType.caption, textTransform: 'uppercase', letterSpacing: 0.6 },
});
