/*
 * Puts together the parts of the first screens: the welcome view, the body of each onboarding
 * slide and the lockup on a navy gradient. The slides come from the same builder as in the
 * onboarding code, so the samples follow its number and order.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { buildSlides } from '@/runtime/onboarding/buildSlides';
import { OnboardingCanvas } from '@/runtime/onboarding/OnboardingCanvas';
import { OnboardingFooter } from '@/runtime/onboarding/OnboardingFooter';
import { OnboardingHero } from '@/runtime/onboarding/OnboardingHero';
import { SideArt } from '@/runtime/onboarding/SideArt';
import { EntryLockup } from '@/ui/art/EntryLockup';
import { GradientSurface } from '@/ui/art/GradientSurface';
import { authGradients, colors, space } from '@/ui/theme';
import { Sample, Samples } from '../Samples';

const page = { gap: space.x4, paddingBottom: 150, backgroundColor: colors.white };
/**
 * "as const" keeps position as the literal "absolute"; widened to a string it would no longer fit
 * React Native's style type.
 */
const corner = { position: 'absolute', top: 0, right: 0 } as const;

/** What the first screens are made of. */
export function Entrance() {
  const { t } = useTranslation();
  // Shared by the welcome view and the navy sample, so both show the same words.
  const tagline = t('splashTagline');
  // The slides are built anew with the current t on each render. A slide's key serves both as
  // React key and as sample name, so it has to be unique.
  return (
    <Samples title="Entrance">
      <Sample name="welcome">
        <View style={page}>
          <OnboardingCanvas />
          <OnboardingHero tagline={tagline} />
          <OnboardingFooter tagline={t('welcomeFooter')} />
        </View>
      </Sample>
      {buildSlides(t).map(({ key, body }) => (
        <Sample key={key} name={key}>
          {body}
        </Sample>
      ))}
      <Sample name="on navy">
        <GradientSurface colors={authGradients.navySurface} style={{ paddingVertical: space.x8 }}>
          <SideArt size={112} map={0.78} script={0.36} style={corner} />
          <EntryLockup iconSize={84} inverse tagline={tagline} />
        </GradientSurface>
      </Sample>
    </Samples>
  );
}
