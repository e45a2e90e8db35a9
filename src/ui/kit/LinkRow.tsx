import { StyleSheet } from 'react-native';
import { openLink } from '@/platform/links';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { Icon } from './Icon';
import type { IconName } from './iconPaths';
import { Press } from './Press';

interface Props {
  icon: IconName;
  text: string;
  /** Leaves the app: a number to dial, an address to write to, a page. Nothing happens where nothing serves it. */
  url: string;
  /** What the press does, for screen readers. */
  label?: string;
}

export function LinkRow({ icon, text, url, label }: Props) {
  return (
    <Press role="link" label={label ?? text} onPress={() => openLink(url)} style={styles.row}>
      <Icon name={icon} size={18} color={colors.blue600} />
      <Text type="label" color={colors.blue600} style={styles.text}>
        {text}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2, minHeight: 44 },
  text: { flex: 1 },
});
