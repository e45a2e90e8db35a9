/*
 * Lays out items as small cards, an icon disc beside a label and a caption, in two columns or in
 * one when the window is too narrow.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { authIcon, colors, space } from '@/ui/theme';
import type { OnboardingItem } from './OnboardingFeatureRow';

/** Everyone the market brings together. */
export function OnboardingNodeGrid({ items }: { items: readonly OnboardingItem[] }) {
  // Windows wider than 480 count as 480, so the cards stop growing there.
  const content = Math.min(useWindowDimensions().width, 480) - 2 * space.x8;
  // Two columns need at least 140 each, so the content must reach 280 plus the gap.
  const columns = (content - space.x3) / 2 >= 140 ? 2 : 1;
  // Rounded down, since a fraction too much could make the second card wrap onto its own line.
  // With one column the gap drops out and the card takes the full content width.
  const width = Math.floor((content - space.x3 * (columns - 1)) / columns);

  return (
    <View style={styles.grid}>
      {items.map(({ icon, label, caption }) => (
        <View key={label} style={[styles.node, { width }]}>
          <View style={styles.disc}>
            <Icon name={icon} size={authIcon.normal} color={colors.white} />
          </View>
          <View style={styles.words}>
            <Text type="meta" maxFontSizeMultiplier={1.4} style={styles.label}>
              {label}
            </Text>
            <Text color={colors.neutral600} maxFontSizeMultiplier={1.4} style={styles.caption}>
              {caption}
            </Text>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.x3 },
  node: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 2,
    borderColor: colors.gold500,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.navy900,
  },
  words: { flex: 1 },
  label: { letterSpacing: -0.2 },
  caption: { fontSize: 10, lineHeight: 13 },
});
