/*
 * Draws items side by side in columns of equal width, each with an icon, a label and, if given, a
 * caption. A thin line divides the columns, and the tone decides how the icon is dressed.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { authIcon, colors, space } from '@/ui/theme';

export interface OnboardingItem {
  readonly icon: IconName;
  /**
   * Also the React key, so no two items of a row may share a label.
   */
  readonly label: string;
  readonly caption?: string;
}

interface Props {
  items: readonly OnboardingItem[];
  /**
   * `gold` draws a bare icon of 44; `badge` puts the icon on a pale blue disc.
   */
  tone?: 'badge' | 'gold';
}

export function OnboardingFeatureRow({ items, tone = 'badge' }: Props) {
  return (
    <View style={styles.row}>
      {items.map(({ icon, label, caption }, index) => (
        <View key={label} style={[styles.column, index > 0 && styles.divided]}>
          {tone === 'gold' ? (
            <Icon name={icon} size={44} color={colors.gold500} strokeWidth={1.4} />
          ) : (
            <View style={styles.badge}>
              <Icon name={icon} size={authIcon.feature + 8} color={colors.blue600} strokeWidth={1.8} />
            </View>
          )}
          <Text type="label" maxFontSizeMultiplier={1.4} style={styles.text}>
            {label}
          </Text>
          {caption && (
            <Text type="meta" color={colors.neutral600} maxFontSizeMultiplier={1.4} style={styles.text}>
              {caption}
            </Text>
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * The badge's radius of 42 is half its side of 84, which makes it a circle. `divided` is left off
 * the first column, so no line stands at the row's outer edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'stretch' },
  column: { flex: 1, alignItems: 'center', gap: space.x2, paddingHorizontal: space.x1 },
  divided: { borderLeftWidth: 1, borderLeftColor: colors.neutral200 },
  badge: {
    width: 84,
    height: 84,
    borderRadius: 42,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blue50,
  },
  text: { textAlign: 'center' },
});
