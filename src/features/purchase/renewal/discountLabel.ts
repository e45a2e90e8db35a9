/*
 * Prefers the discount's own label, then a loyalty text with the percentage, or without it when
 * percent is null.
 */
import type { Discount } from '@/features/purchase/offers/offerDiscount';
import type { Translator } from '@/i18n/useTranslation';

/** What a renewal's discount is called. */
export function discountLabel({ label, percent }: Discount, t: Translator['t']): string {
  return label ?? (percent === null ? t('rnLoyaltyDiscount') : t('rnLoyaltyDiscountPct', { percent }));
}
