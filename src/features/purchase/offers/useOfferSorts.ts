import type { OfferSort } from '@/core/domain/offers';
import { useTranslation } from '@/i18n/useTranslation';

/** The orders in which offers can be listed; the first is the list's own. */
export function useOfferSorts(): { value: OfferSort; label: string }[] {
  const { t } = useTranslation();
  return [
    { value: 'price', label: t('ofSortPrice') },
    { value: 'cover', label: t('ofSortCover') },
    { value: 'insurer', label: t('ofSortInsurer') },
    { value: 'excess', label: t('ofSortExcess') },
  ];
}
