/*
 * Puts together the welcome slides from translated texts and ready-made bodies. Two slides show a
 * feature row, first in gold without captions and then with badges and captions; the last shows a
 * node grid of audiences. Whoever draws a slide needs only its fields and not the component behind
 * `body`.
 */
import type { ReactNode } from 'react';
import type { Translator } from '@/i18n/useTranslation';
import { OnboardingFeatureRow } from './OnboardingFeatureRow';
import { OnboardingNodeGrid } from './OnboardingNodeGrid';

export interface WelcomeSlide {
  readonly key: 'compare' | 'lifecycle' | 'marketplace';
  /**
   * The heading's two parts are separate translations, so each language decides for itself where
   * it divides.
   */
  readonly headingTop: string;
  readonly headingBottom: string;
  readonly subheading: string;
  /**
   * A finished element, already holding its translated labels.
   */
  readonly body: ReactNode;
  readonly footer: string;
}

/**
 * The texts are fixed when this runs, so a change of language needs a new call with the new `t`.
 * The row and the grid use labels as keys, so translations within one slide must differ from each
 * other.
 */
export function buildSlides(t: Translator['t']): readonly WelcomeSlide[] {
  return [
    {
      key: 'compare',
      headingTop: t('welcome1Top'),
      headingBottom: t('welcome1Bottom'),
      subheading: t('welcome1Body'),
      body: (
        <OnboardingFeatureRow
          tone="gold"
          items={[
            { icon: 'shield-check', label: t('welcomeLicensed') },
            { icon: 'lock', label: t('welcomeSecurePayments') },
            { icon: 'file-check', label: t('welcomeVerifiedProducts') },
          ]}
        />
      ),
      footer: t('welcomeFooter'),
    },
    {
      key: 'lifecycle',
      headingTop: t('welcome2Top'),
      headingBottom: t('welcome2Bottom'),
      subheading: t('welcome2Body'),
      body: (
        <OnboardingFeatureRow
          items={[
            { icon: 'search', label: t('welcomeCompare'), caption: t('welcomeCompareCaption') },
            { icon: 'shield-plus', label: t('welcomeBuy'), caption: t('welcomeBuyCaption') },
            { icon: 'clipboard-check', label: t('welcomeClaim'), caption: t('welcomeClaimCaption') },
          ]}
        />
      ),
      footer: t('welcomeFooter'),
    },
    {
      key: 'marketplace',
      headingTop: t('welcome3Top'),
      headingBottom: t('welcome3Bottom'),
      subheading: t('welcome3Body'),
      body: (
        <OnboardingNodeGrid
          items={[
            { icon: 'users', label: t('audienceIndividuals'), caption: t('audienceIndividualsCaption') },
            { icon: 'building-2', label: t('audienceBusinesses'), caption: t('audienceBusinessesCaption') },
            {
              icon: 'handshake',
              label: t('audienceIntermediaries'),
              caption: t('audienceIntermediariesCaption'),
            },
            { icon: 'shield-check', label: t('audienceInsurers'), caption: t('audienceInsurersCaption') },
          ]}
        />
      ),
      footer: t('welcomeFooter3'),
    },
  ];
}
