/*
 * Shows a status as a small coloured pill with a dot or an icon before its text. The tone sets the
 * colours of ground, mark and text together.
 */
import { StyleSheet, View } from 'react-native';
import type { StatusTone } from '@/core/domain/tones';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { agentType, radius, space } from '@/ui/theme';
import { agentStatusKey, agentStatusTone, agentTones } from './agentStatus';

/**
 * A caller must give a status, a label or both, as the pill would otherwise have nothing to say.
 */
type Props = ({ status: string; label?: string } | { status?: string; label: string }) & {
  /** In place of the word's own. */
  tone?: StatusTone;
  icon?: IconName;
};

/**
 * The tone's default is worked out from the status, which therefore has to stand before it in the
 * list. A given label replaces the translated status but leaves the tone as it is.
 */
export function AgentStatusChip({ status = '', label, tone = agentStatusTone(status), icon }: Props) {
  const { td } = useTranslation();
  const { text, mark, ground } = agentTones[tone];
  return (
    <View style={[styles.pill, { backgroundColor: ground }]}>
      {icon ? (
        <Icon name={icon} size={14} color={mark} />
      ) : (
        <View style={[styles.dot, { backgroundColor: mark }]} />
      )}
      <Text color={text} numberOfLines={1} style={styles.label}>
        {label ?? td(agentStatusKey(status), status)}
      </Text>
    </View>
  );
}

/**
 * The pill is as wide as its text and no wider than its parent; a longer text is cut on its one
 * line.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: space.x2,
    maxWidth: '100%',
    paddingHorizontal: space.x3,
    paddingVertical: space.x1,
    borderRadius: radius.pill,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  label: { ...agentType.caption, flexShrink: 1 },
});
