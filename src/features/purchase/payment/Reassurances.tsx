/*
 * Shows three short assurances side by side, each an icon above a caption. The same list gives
 * both the visible captions and the label for screen readers, so the two cannot drift apart.
 */
import { StyleSheet, View } from 'react-native';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * `as const` keeps each icon name literal, which Icon needs, and `satisfies` still checks every
 * text against the known copy keys.
 */
const reassurances = [
  { icon: 'badge-check', text: 'welcomeLicensed' },
  { icon: 'lock', text: 'welcomeSecurePayments' },
  { icon: 'shield-check', text: 'welcomeVerifiedProducts' },
] as const satisfies readonly { icon: string; text: CopyKey }[];

/**
 * The outer view is one accessible element, so a screen reader reads the joined label once instead
 * of stopping at each caption.
 */
export function Reassurances() {
  const { t } = useTranslation();
  return (
    <View
      accessible
      aria-label={reassurances.map(({ text }) => t(text)).join(', ')}
      style={styles.reassurances}
    >
      {reassurances.map(({ icon, text }) => (
        <View key={text} style={styles.reassurance}>
          <Icon name={icon} size={22} color={colors.blue600} />
          <Text type="caption" color={colors.neutral700} style={styles.centred}>
            {t(text)}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  reassurances: { flexDirection: 'row', gap: space.x2 },
  reassurance: { flex: 1, alignItems: 'center', gap: space.x1 },
  centred: { textAlign: 'center' },
});
