import type { BrandTint, StatusTone } from '@/core/domain/tones';

/** The tile beside a status chip, in the chip's colour. */
export const toneTint: Readonly<Record<StatusTone, BrandTint>> = {
  success: 'green',
  warning: 'gold',
  danger: 'red',
  info: 'blue',
  neutral: 'neutral',
};
