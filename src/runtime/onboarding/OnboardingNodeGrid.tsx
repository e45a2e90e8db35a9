import { Fragment } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import { Picture } from '@/ui/Picture';
import { Text } from '@/ui/Text';
import { authIcon, colors, space } from '@/ui/theme';
import type { OnboardingItem } from './OnboardingFeatureRow';

const GAP = 12;

/** Everyone the market brings together, around the map. */
export function OnboardingNodeGrid({ items }: { items: readonly OnboardingItem[] }) {
  const content = Math.min(useWindowDimensions().width, 480) - 64;
  const columns = (content - GAP) / 2 >= 140 ? 2 : 1;
  const width = Math.floor((content - GAP * (columns - 1)) / columns);

  return (
    <View style={styles.grid}>
      {items.map(({ icon, label, caption }, index) => (
        <Fragment key={label}>
          {columns === 2 && index === 2 && (
            <View aria-hidden style={styles.map}>
              <Picture
                source={require('../../../assets/brand/map_network.webp')}
                style={{ width: 96, height: 72 }}
              />
            </View>
          )}
          <View style={[styles.node, { width }]}>
            <View style={styles.disc}>
              <Icon name={icon} size={authIcon.feature + 6} color={colors.white} />
            </View>
            <Text type="label" maxFontSizeMultiplier={1.4} style={styles.text}>
              {label}
            </Text>
            <Text color={colors.neutral600} maxFontSizeMultiplier={1.4} style={[styles.text, styles.caption]}>
              {caption}
            </Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP },
  map: { width: '100%', alignItems: 'center' },
  node: { alignItems: 'center', gap: space.x1 },
  disc: {
    width: 88,
    height: 88,
    borderRadius: 44,
    borderWidth: 3,
    borderColor: colors.gold500,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: space.x1,
    backgroundColor: colors.navy900,
  },
  text: { textAlign: 'center' },
  caption: { fontSize: 10, lineHeight: 14, letterSpacing: 1.2 },
});
