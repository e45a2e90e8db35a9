/*
 * Draws the hero of a signed-out screen: a gradient with decoration behind, a band along the top
 * edge, an optional back button, the brand lockup, the two texts and any children. The sizes of
 * lockup and art come from heroSizes, which weighs compact mode, window width and font scale. The
 * dark flag picks the colours of all the layers and, while the screen has focus, the style of the
 * status bar.
 */
import { useFocusEffect } from 'expo-router';
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { SideArt } from '@/runtime/onboarding/SideArt';
import { SideEdges } from '@/runtime/onboarding/SideEdges';
import { EntryLockup } from '@/ui/art/EntryLockup';
import { GradientSurface } from '@/ui/art/GradientSurface';
import { KenteBand } from '@/ui/art/KenteBand';
import { useFontScale } from '@/ui/fontScale';
import { goBack } from '@/ui/goBack';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { authColors, authGradients, authType, space } from '@/ui/theme';
import { heroSizes } from './heroSizes';

interface Props {
  heading: string;
  subheading: string;
  /**
   * Takes the smaller heading and tighter padding, and counts in heroSizes too.
   */
  compact?: boolean;
  /**
   * Shows the arrow, which calls goBack with the sign-in route.
   */
  back?: boolean;
  dark?: boolean;
  children?: ReactNode;
}

/** The top of a screen of the sign-in road. */
export function AuthHero({
  heading,
  subheading,
  compact = false,
  back = false,
  dark = false,
  children,
}: Props) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const fontScale = useFontScale();
  const { icon, art } = heroSizes({ compact, width, fontScale });

  // A band above the screens, on a light ground, leaves no inset to them.
  const isUnderStatusBar = useSafeAreaInsets().top > 0;

  // Bound to focus, not to mounting, because a screen covered by another in the stack can stay
  // mounted; on blur the cleanup puts the dark glyphs back. Light glyphs need both a dark hero and
  // a top inset: a dark hero with an inset of 0 keeps dark ones.
  useFocusEffect(() => {
    StatusBar.setBarStyle(dark && isUnderStatusBar ? 'light-content' : 'dark-content');
    return () => StatusBar.setBarStyle('dark-content');
  });

  return (
    <GradientSurface colors={dark ? authGradients.navySurface : LIGHT} style={styles.hero}>
      <HeroArt side={art} dark={dark} />
      <KenteBand height={3} style={styles.band} />
      {back && (
        <Press label={t('back')} onPress={() => goBack('/(auth)/sign-in')} dark={dark} style={styles.back}>
          <Icon name="arrow-left" size={24} color={dark ? authColors.white : authColors.navy900} />
        </Press>
      )}
      <View style={[styles.content, compact && styles.compact]}>
        <EntryLockup iconSize={icon} inverse={dark} tagline={t('splashTagline')} />
        <View style={styles.words}>
          <Text
            role="heading"
            aria-level={1}
            color={dark ? authColors.white : authColors.navy950}
            style={[compact ? authType.h2 : authType.h1, styles.centred]}
          >
            {heading}
          </Text>
          <Text color={dark ? authColors.ice100 : authColors.textSecondary} style={styles.centred}>
            {subheading}
          </Text>
        </View>
        {children}
      </View>
    </GradientSurface>
  );
}

/**
 * Mere decoration, so it is hidden from screen readers and lets touches through. It is rendered
 * first and so lies behind the content. The corner art needs a side of at least 80: at 79 only the
 * edges are drawn.
 */
function HeroArt({ side, dark }: { side: number; dark: boolean }) {
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <SideEdges width={28} opacity={dark ? 0.18 : undefined} />
      {side >= 80 && <SideArt size={side} map={0.78} script={0.36} style={styles.corner} />}
    </View>
  );
}

/**
 * Two equal stops make a plain ground, so light and dark heroes can share GradientSurface.
 */
const LIGHT = [authColors.canvas, authColors.canvas];

/**
 * The zIndex of the back button matters: the content is rendered after it and would otherwise lie
 * over it and take its taps.
 */
const styles = StyleSheet.create({
  hero: { overflow: 'hidden' },
  band: { position: 'absolute', top: 0, left: 0, right: 0 },
  back: {
    position: 'absolute',
    zIndex: 1,
    top: space.x3,
    left: space.x3,
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  // The card overlaps the last of it.
  content: { gap: space.x5, padding: space.x8, paddingBottom: space.x12 },
  compact: { gap: space.x4, paddingTop: space.x6, paddingBottom: space.x10 },
  words: { gap: space.x2 },
  centred: { textAlign: 'center' },
  corner: { position: 'absolute', top: space.x3, right: space.x2 },
});
