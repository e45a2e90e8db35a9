import { en } from '@/i18n/en';
import { colors } from '../theme';

export const WORDMARK = {
  ink: colors.navy950,
  accent: colors.blue600,
  inkInverse: colors.white,
  accentInverse: colors.blue300,
} as const;

/** A lockup is a picture: its words grow a little with the phone's text, not out of their line. */
export const LOCKUP_SCALE = 1.3;

export const BRAND_TAGLINE = en.splashTagline;
