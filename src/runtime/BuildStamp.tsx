import { StyleSheet } from 'react-native';
import { environmentConfig } from '@/core/environment';
import { updates } from '@/platform/updates';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/** What support asks for first: the exact version that runs. */
export function BuildStamp() {
  return (
    <Text type="meta" selectable color={colors.neutral500} style={styles.stamp}>
      {`${versionLine()}\nKorrival Technologies`}
    </Text>
  );
}

function versionLine(): string {
  const { appVersion, buildVersion } = environmentConfig;
  const { isEmbedded, id, createdAt } = updates.running;
  const update = (!isEmbedded && id?.slice(0, 8)) || 'embedded';
  const app = `Velmora ${appVersion}${buildVersion ? ` (build ${buildVersion})` : ''}`;
  return [app, `update ${update}`, createdAt && madeAt.format(createdAt)].filter(Boolean).join(' · ');
}

/** In the phone's own time zone, whatever the person chose for the app's dates. */
const madeAt = new Intl.DateTimeFormat('en-GB', {
  day: '2-digit',
  month: 'short',
  hour: '2-digit',
  minute: '2-digit',
  hourCycle: 'h23',
});

const styles = StyleSheet.create({ stamp: { textAlign: 'center', paddingVertical: space.x2 } });
