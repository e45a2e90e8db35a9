import type { BrandTint } from '@/core/domain/tones';
import { colors } from '../theme';

/** `bg` is the ground, `fg` the icon, label or tick on it. */
export const tints: Record<BrandTint, { bg: string; fg: string }> = {
  blue: { bg: colors.blue50, fg: colors.blue600 },
  gold: { bg: colors.gold50, fg: colors.gold600 },
  red: { bg: colors.dangerSoft, fg: colors.danger },
  green: { bg: colors.successSoft, fg: colors.success },
  neutral: { bg: colors.neutral100, fg: colors.navy800 },
  purple: { bg: colors.purple50, fg: colors.purple700 },
};
