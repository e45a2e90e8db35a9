/*
 * Closes a slide with a centred tagline, a short gold rule and, unless `plain` is set, a faint
 * woven band.
 */
import { StyleSheet, View } from 'react-native';
import { KenteBand } from '@/ui/art/KenteBand';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

interface Props {
  tagline: string;
  /** Without the woven band under the rule. */
  plain?: boolean;
}

export function OnboardingFooter({ tagline, plain = false }: Props) {
  return (
    <View style={styles.column}>
      <Text type="eyebrow" color={colors.navy900} maxFontSizeMultiplier={1.3} style={styles.tagline}>
        {tagline}
      </Text>
      <View style={styles.rule} />
      {!plain && <KenteBand height={2} style={styles.band} />}
    </View>
  );
}

/**
 * The rule and the band share a width of 96, so their ends line up; change both together.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: space.x2 },
  tagline: { textAlign: 'center' },
  rule: { width: 96, height: 3, borderRadius: radius.pill, backgroundColor: colors.gold500 },
  band: { width: 96, opacity: 0.5 },
});
