/*
 * Tells how old a screen's data is, in one line with an icon. The connection comes from the shared
 * resilience state, while the age and the staleness come from the screen.
 */
import { StyleSheet, View } from 'react-native';
import { useResilience } from '@/core/connectivity';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

interface Props {
  /** When the screen's data last came, in milliseconds since 1970. */
  lastUpdatedAt: number | null;
  stale: boolean;
}

export function FreshnessNote({ lastUpdatedAt, stale }: Props) {
  const { t, date } = useTranslation();
  const online = useResilience((state) => state.online);
  // Null means that nothing has come yet, so there is no time to name.
  if (lastUpdatedAt === null) return null;

  // Being offline outweighs staleness. Online and fresh gives the neutral colour with
  // 'freshUpdated', online and stale the warning colour with 'freshStale', and offline the warning
  // colour with 'freshOffline', whatever stale says.
  const color = online && !stale ? colors.neutral600 : colors.warningText;
  const text = online ? (stale ? 'freshStale' : 'freshUpdated') : 'freshOffline';
  return (
    <View style={styles.row}>
      <Icon name={online ? 'clock' : 'cloud-off'} size={16} color={color} />
      <Text type="meta" color={color} style={styles.text}>
        {t(text, { time: date(lastUpdatedAt, true) })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  text: { flexShrink: 1 },
});
