/*
 * Pairs each status tone with a pale ground and a darker text colour from the palette.
 */
import type { StatusTone } from '@/core/domain/tones';
import { colors } from './theme';

/**
 * The `Record` type makes a tone without a pair a compile error.
 */
export const toneColors: Record<StatusTone, { background: string; text: string }> = {
  neutral: { background: colors.neutral100, text: colors.neutral700 },
  success: { background: colors.successSoft, text: colors.successText },
  warning: { background: colors.warningSoft, text: colors.warningText },
  info: { background: colors.blue50, text: colors.blue700 },
  danger: { background: colors.dangerSoft, text: colors.dangerText },
};
