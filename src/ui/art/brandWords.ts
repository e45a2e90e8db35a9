import { en } from '@/i18n/en';
import { colors } from '../theme';

export const WORDMARK = {
  ink: colors.navy950,
  accent: colors.blue600,
  inkInverse: colors.white,
  accentInverse: colors.blue300,
} as const;

export const BRAND_TAGLINE = en.splashTagline;
