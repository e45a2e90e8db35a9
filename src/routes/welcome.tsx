/*
 * Introduces the app in slides that are swiped sideways, and leads on to signing in, signing up,
 * looking around, verifying a certificate or joining as a partner. The pager holds the current
 * page, which picks the buttons below: dots and a next button until the last slide, the ways in on
 * the last. How much each slide shows depends on the height left after the insets, divided by the
 * font scale. Most buttons share one guard against hurried taps.
 */
import { router } from 'expo-router';
import { useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Preferences } from '@/core/preferences';
import { useTranslation } from '@/i18n/useTranslation';
import { buildSlides, type WelcomeSlide } from '@/runtime/onboarding/buildSlides';
import { OnboardingCanvas } from '@/runtime/onboarding/OnboardingCanvas';
import { OnboardingFooter } from '@/runtime/onboarding/OnboardingFooter';
import { OnboardingHero } from '@/runtime/onboarding/OnboardingHero';
import { PaginationDots } from '@/runtime/onboarding/PaginationDots';
import { tapAllowed } from '@/runtime/onboarding/paging';
import { useCompact } from '@/runtime/onboarding/useCompact';
import { usePager } from '@/runtime/onboarding/usePager';
import { BrandLockup } from '@/ui/brand/BrandLockup';
import { useFontScale } from '@/ui/fontScale';
import { Button } from '@/ui/kit/Button';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Press } from '@/ui/kit/Press';
import { Later } from '@/ui/Later';
import { Text } from '@/ui/Text';
import { authType, colors, radius, space } from '@/ui/theme';

/** Only here the welcome counts as seen: whoever just looks around without an account meets it again. */
function leaveFor(route: '/(auth)/sign-in' | '/(auth)/sign-up') {
  // Not awaited, so leaving does not hang on the storage. Replacing the route then keeps the
  // welcome out of the way back.
  void Preferences.markOnboardingSeen();
  router.replace(route);
}

/**
 * How high a window must be to hold these beside all that is said, in either language. Nothing here may depend on the
 * page that is shown: the words would jump while they pass.
 */
const BRAND_FROM = [770, 840];
const FOOTER_FROM = 700;
/** They repeat what the last slide's text says. */
const LAST_GROUPS_FROM = 640;

export default function Onboarding() {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const compact = useCompact();
  // Larger letters count as a smaller window. A height of 844 with insets of 47 and 34 leaves 763
  // at a scale of 1, enough for the footer but not for the brand. At a scale of 1.2 it is about
  // 636, and the last slide's groups go too.
  const room = (height - top - bottom) / useFontScale();
  // The first page needs 770 and the second 840, so a room of 800 shows the brand on the first
  // only. Pages without an entry need infinity and never show it.
  const hasBrand = (page: number) => room >= (BRAND_FROM[page] ?? Number.POSITIVE_INFINITY);
  const slides = buildSlides(t);
  const pager = usePager(slides.length);
  // A ref, so noting a tap draws nothing anew. All guarded buttons share it, which is what lets a
  // tap on one hold back the button that takes its place.
  const lastTap = useRef(0);

  /** Buttons change places with the slides: a quick second tap must not hit the one that has just come. */
  const unhurried = (action: () => void) => () => {
    // A refused tap leaves the noted time alone, so the wait runs from the last tap that counted
    // and not from each impatient one. The time is noted before the action runs.
    const now = Date.now();
    if (!tapAllowed(lastTap.current, now)) return;
    lastTap.current = now;
    action();
  };

  return (
    <View role="main" style={[styles.page, { paddingTop: top }]}>
      <OnboardingCanvas waveHeight={Math.min(170, height / 5)} />
      <View style={styles.top}>
        {!hasBrand(pager.page) && !compact && <BrandLockup compact size={32} />}
        <Button
          label={t('signIn')}
          hint={t('welcomeSignInHint')}
          variant="secondary"
          size="small"
          onPress={() => leaveFor('/(auth)/sign-in')}
          style={styles.signIn}
        />
      </View>
      <ScrollView ref={pager.pages} {...pager.scrolling} showsHorizontalScrollIndicator={false}>
        {slides.map((slide, index) => {
          // Each slide is asked about the brand by its own index and not by the current page, so
          // its layout stays put while pages pass. `shown` is the one value here that changes with
          // the page.
          const drawn = (
            <Slide slide={slide} shown={index === pager.page} hasBrand={hasBrand(index)} room={room} />
          );
          // Every slide is as wide as the pager's page, so that one step of the sideways scrolling
          // brings exactly one slide. The first is drawn directly, the others through `Later`.
          return (
            <View key={slide.key} style={{ width: pager.width, height: '100%' }}>
              {index === 0 ? drawn : <Later>{drawn}</Later>}
            </View>
          );
        })}
      </ScrollView>
      <View style={[styles.actions, { paddingBottom: bottom + space.x3 }]}>
        {pager.page < slides.length - 1 ? (
          <View style={styles.between}>
            <PaginationDots count={slides.length} active={pager.page} />
            <Button
              label={t('next')}
              icon="arrow-right"
              onPress={unhurried(pager.next)}
              style={[styles.next, compact && styles.narrow]}
            />
          </View>
        ) : (
          <>
            <Button
              label={t('getStarted')}
              icon="arrow-right"
              variant="brand"
              onPress={unhurried(() => leaveFor('/(auth)/sign-up'))}
            />
            <Button
              label={t('haveAccountSignIn')}
              variant="brandOutline"
              onPress={unhurried(() => leaveFor('/(auth)/sign-in'))}
            />
            <Way
              icon="search"
              text={t('welcomeExploreNoAccount')}
              hint={t('welcomeExploreHint')}
              onPress={unhurried(() => router.push('/institutions/insurers'))}
              underlined
            />
          </>
        )}
        <View style={styles.divider} />
        <View style={compact ? styles.stacked : styles.between}>
          <Way
            icon="file-check"
            text={t('verifyCertificate')}
            hint={t('welcomeVerifyHint')}
            onPress={unhurried(() => router.push('/verify'))}
          />
          <Way
            icon="handshake"
            text={t('partnersJoin')}
            hint={t('welcomePartnerHint')}
            onPress={unhurried(() => router.push('/(auth)/invitation'))}
          />
        </View>
      </View>
    </View>
  );
}

interface SlideProps {
  slide: WelcomeSlide;
  /**
   * False for the slides beside the current one. They stay in the tree, but are hidden from screen
   * readers and taken out of the keyboard's tab order.
   */
  shown: boolean;
  hasBrand: boolean;
  /** The window's height, in letters of the usual size. */
  room: number;
}

/**
 * Scrolls up and down inside the sideways scrolling, so text that does not fit can still be
 * reached. Only the slide with the key `marketplace` can lose its body, when the room is under
 * 640; the footer needs 700 on every slide. The two heading lines grow to at most 1.4 times their
 * size.
 */
function Slide({ slide, shown, hasBrand, room }: SlideProps) {
  const { t } = useTranslation();
  return (
    <ScrollView
      aria-hidden={!shown}
      // What scrolls must scroll from the keyboard too.
      tabIndex={shown ? 0 : -1}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.slide}
    >
      {hasBrand && <OnboardingHero tagline={t('splashTagline')} />}
      <View style={styles.heading}>
        <Text role="heading" aria-level={1} maxFontSizeMultiplier={1.4} style={[authType.h2, styles.centred]}>
          {slide.headingTop}
        </Text>
        <Text color={colors.blue600} maxFontSizeMultiplier={1.4} style={[authType.h2, styles.centred]}>
          {slide.headingBottom}
        </Text>
      </View>
      <Text color={colors.neutral700} style={styles.centred}>
        {slide.subheading}
      </Text>
      {(slide.key !== 'marketplace' || room >= LAST_GROUPS_FROM) && slide.body}
      {room >= FOOTER_FROM && <OnboardingFooter tagline={slide.footer} />}
    </ScrollView>
  );
}

interface WayProps {
  icon: IconName;
  text: string;
  /**
   * Told to screen readers in addition to the text, and not drawn.
   */
  hint: string;
  onPress: () => void;
  /**
   * Sets a way apart as a link: it changes the role, centres it on its own line and underlines the
   * words. Left out, it is a button.
   */
  underlined?: boolean;
}

/** A way on that needs no account. */
function Way({ icon, text, hint, onPress, underlined = false }: WayProps) {
  return (
    <Press
      role={underlined ? 'link' : 'button'}
      accessibilityHint={hint}
      onPress={onPress}
      style={[styles.way, underlined && styles.alone]}
    >
      <Icon name={icon} size={18} color={colors.blue600} />
      <Text type="meta" color={colors.blue700} style={[styles.wayText, underlined && styles.underlined]}>
        {text}
      </Text>
    </Press>
  );
}

/**
 * The automatic left margin of `signIn` holds that button at the right edge even when the brand
 * beside it is not drawn. `way` has a least height of 44 to stay easy to hit, and it and its text
 * may shrink so that two ways fit side by side.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.x3,
    marginVertical: space.x2,
    marginHorizontal: space.x5,
  },
  signIn: { marginLeft: 'auto', paddingHorizontal: space.x5, borderRadius: radius.pill },
  slide: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    gap: space.x4,
    paddingHorizontal: space.x8,
  },
  heading: { alignItems: 'center' },
  centred: { textAlign: 'center' },
  actions: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    gap: space.x3,
    paddingHorizontal: space.x5,
    paddingTop: space.x3,
  },
  between: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.x3,
  },
  stacked: { alignItems: 'flex-start' },
  next: { minWidth: 140, borderRadius: radius.pill },
  narrow: { minWidth: 112 },
  divider: { height: 1, backgroundColor: colors.neutral200 },
  way: { flexDirection: 'row', alignItems: 'center', gap: space.x2, minHeight: 44, flexShrink: 1 },
  alone: { alignSelf: 'center' },
  wayText: { flexShrink: 1 },
  underlined: { textDecorationLine: 'underline' },
});
