import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EntryLockup } from '@/ui/art/EntryLockup';
import { space } from '@/ui/theme';
import { SideArt } from './SideArt';

const ICON = 88;
/** The pattern along the edges of the screen. */
const EDGE = 20;

/** The brand at the top of each slide. */
export function OnboardingHero({ tagline }: { tagline: string }) {
  const { width } = useWindowDimensions();
  const side = Math.min(ICON + space.x6, (width - ICON) / 2 - space.x2 - EDGE);

  return (
    <View style={styles.hero}>
      <SideArt size={side} map={0.66} script={0.34} scriptTop={0.14} style={styles.side} />
      <EntryLockup iconSize={ICON} tagline={tagline} />
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { minHeight: 200, paddingTop: space.x2 },
  side: { position: 'absolute', top: space.x2, right: EDGE - space.x8 },
});
