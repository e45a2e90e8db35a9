/*
 * Shows a warning strip while the app is offline and nothing at all while it is online.
 */
import { StyleSheet } from 'react-native';
import { useResilience } from '@/core/connectivity';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { SpokenView } from '@/ui/kit/SpokenView';
import { Text } from '@/ui/Text';
import { agentColors, agentIcon, agentLayout, agentType, space } from '@/ui/theme';

export function AgentOfflineNote() {
  const { t } = useTranslation();
  // Selecting this one value spares the note from rendering again when something else in the store
  // changes.
  const isOnline = useResilience((state) => state.online);
  if (isOnline) return null;
  return (
    <SpokenView role="alert" style={styles.strip}>
      <Icon name="wifi-off" size={agentIcon.small} color={agentColors.warning} />
      <Text color={agentColors.text} style={[agentType.secondary, styles.text]}>
        {t('secOffline')}
      </Text>
    </SpokenView>
  );
}

/**
 * The text takes the width beside the icon, so a long translation wraps there instead of running
 * out of the strip.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: agentLayout.rowGap,
    padding: space.x3,
    backgroundColor: agentColors.warningBg,
    borderRadius: agentLayout.inputRadius,
  },
  text: { flex: 1 },
});
