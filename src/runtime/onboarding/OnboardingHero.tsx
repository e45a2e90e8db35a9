import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EntryLockup } from '@/ui/art/EntryLockup';
import { space } from '@/ui/theme';
import { SideArt } from './SideArt';
import { useCompact } from './useCompact';

/** The brand at the top of each slide. */
export function OnboardingHero({ tagline }: { tagline: string }) {
  const { width, height } = useWindowDimensions();
  // On a short phone the heading has to be seen as well.
  const compact = useCompact() || height < 700;
  const icon = compact ? 88 : 116;
  const side = Math.min(icon + (compact ? 24 : 40), width / 2 - icon / 2 - 8);

  return (
    <View style={[styles.hero, compact && styles.compact]}>
      <SideArt size={side} map={0.78} script={0.34} scriptTop={0.14} style={styles.side} />
      <EntryLockup iconSize={icon} tagline={tagline} />
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { minHeight: 250, paddingTop: space.x6 },
  compact: { minHeight: 200, paddingTop: space.x2 },
  side: { position: 'absolute', top: 0, right: -24 },
});
