import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Preferences } from '@/core/preferences';
import { useTranslation } from '@/i18n/useTranslation';
import { buildSlides, type WelcomeSlide } from '@/runtime/onboarding/buildSlides';
import { OnboardingCanvas } from '@/runtime/onboarding/OnboardingCanvas';
import { OnboardingFooter } from '@/runtime/onboarding/OnboardingFooter';
import { HERO_ROOM, OnboardingHero } from '@/runtime/onboarding/OnboardingHero';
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
  void Preferences.markOnboardingSeen();
  router.replace(route);
}

/** Two lines of it, with the space above them. */
const FOOTER_ROOM = 75;

export default function Onboarding() {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const compact = useCompact();
  const largeLetters = useFontScale() > 1.2;
  const slides = buildSlides(t);
  const pager = usePager(slides.length);
  const lastTap = useRef(0);
  const [heights, setHeights] = useState<Partial<Record<WelcomeSlide['key'], number>>>({});
  /** The brand takes what a slide's words leave. */
  const spare = ({ key }: WelcomeSlide) => pager.height - (heights[key] ?? pager.height);
  // The buttons of the last slide come once it has: the brand would go, and the words jump.
  const hasHero = (slide: WelcomeSlide) =>
    slide.key !== 'marketplace' && spare(slide) >= HERO_ROOM + FOOTER_ROOM;

  /** Buttons change places with the slides: a quick second tap must not hit the one that has just come. */
  const unhurried = (action: () => void) => () => {
    const now = Date.now();
    if (!tapAllowed(lastTap.current, now)) return;
    lastTap.current = now;
    action();
  };

  return (
    <View
      role="main"
      style={[styles.page, { paddingTop: top }, !(pager.height && heights.compare) && styles.unseen]}
    >
      <OnboardingCanvas waveHeight={Math.min(170, height / 5)} />
      <View style={styles.top}>
        {!slides.map(hasHero)[pager.page] && !largeLetters && <BrandLockup compact size={32} />}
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
          const drawn = (
            <Slide
              slide={slide}
              shown={index === pager.page}
              hasHero={hasHero(slide)}
              spare={spare(slide)}
              onHeight={(height) => setHeights((known) => ({ ...known, [slide.key]: height }))}
            />
          );
          return (
            <View key={slide.key} style={{ width: pager.width, height: pager.height }}>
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
  shown: boolean;
  hasHero: boolean;
  /** What its words leave of the page's height; negative when they are higher. */
  spare: number;
  /** How high its words are. */
  onHeight: (height: number) => void;
}

function Slide({ slide, shown, hasHero, spare, onHeight }: SlideProps) {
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
      {hasHero && <OnboardingHero tagline={t('splashTagline')} />}
      <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)} style={styles.words}>
        <View style={styles.heading}>
          <Text
            role="heading"
            aria-level={1}
            maxFontSizeMultiplier={1.4}
            style={[authType.h2, styles.centred]}
          >
            {slide.headingTop}
          </Text>
          <Text color={colors.blue600} maxFontSizeMultiplier={1.4} style={[authType.h2, styles.centred]}>
            {slide.headingBottom}
          </Text>
        </View>
        <Text color={colors.neutral700} style={styles.centred}>
          {slide.subheading}
        </Text>
        {/* Three buttons stand below the last slide; its body repeats what the text says, and is not shown in parts. */}
        <View style={slide.key === 'marketplace' && spare < 0 && styles.unseen}>{slide.body}</View>
      </View>
      {spare >= FOOTER_ROOM && <OnboardingFooter tagline={slide.footer} />}
    </ScrollView>
  );
}

interface WayProps {
  icon: IconName;
  text: string;
  hint: string;
  onPress: () => void;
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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  unseen: { opacity: 0 },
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
    gap: space.x6,
    paddingHorizontal: space.x8,
  },
  words: { gap: space.x4 },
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
