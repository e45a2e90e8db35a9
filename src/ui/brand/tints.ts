import type { BrandTint } from '@/core/domain/tones';
import { colors } from '../theme';

/** `bg` is the ground, `fg` the icon or tick on it, and `text` what is written on it. */
export const tints: Record<BrandTint, { bg: string; fg: string; text: string }> = {
  blue: { bg: colors.blue50, fg: colors.blue600, text: colors.blue600 },
  gold: { bg: colors.gold50, fg: colors.gold600, text: colors.gold600 },
  red: { bg: colors.dangerSoft, fg: colors.danger, text: colors.dangerText },
  green: { bg: colors.successSoft, fg: colors.success, text: colors.successText },
  neutral: { bg: colors.neutral100, fg: colors.navy800, text: colors.navy950 },
  purple: { bg: colors.purple50, fg: colors.purple700, text: colors.purple700 },
};
