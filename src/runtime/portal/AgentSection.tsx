/*
 * Sets a titled group of content under a small heading, with room for an action at the end of the
 * title's line.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/ui/Text';
import { agentLayout, agentType, colors, space } from '@/ui/theme';

interface Props {
  title: string;
  /** At the end of the title's line. */
  action?: ReactNode;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function AgentSection({ title, action, children, style }: Props) {
  return (
    <View style={[styles.section, style]}>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} color={colors.neutral600} style={styles.title}>
          {title}
        </Text>
        {action}
      </View>
      {children}
    </View>
  );
}

/**
 * A long title shrinks and wraps rather than pushing the action out. The capitals come from the
 * style, so callers pass the title in its normal spelling.
 */
const styles = StyleSheet.create({
  section: { gap: agentLayout.rowGap + 2 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.x3 },
  title: { ...agentType.caption, flexShrink: 1, textTransform: 'uppercase', letterSpacing: 0.6 },
});
