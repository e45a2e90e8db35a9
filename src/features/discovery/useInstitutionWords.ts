import type { InstitutionRecord } from '@/core/api/institutions';
import { useTranslation } from '@/i18n/useTranslation';

/** What rows and cards say of an insurer or a broker; nothing where there is nothing to say. */
export function useInstitutionWords() {
  const { t } = useTranslation();
  return {
    productCount({ products }: InstitutionRecord): string | null {
      const count = products?.length ?? 0;
      if (count === 0) return null;
      return count === 1 ? t('productsCountOne') : t('productsCount', { count });
    },
    registerNumber: ({ regulator_number }: InstitutionRecord): string | null =>
      regulator_number ? t('regulatorNumber', { number: regulator_number }) : null,
  };
}
