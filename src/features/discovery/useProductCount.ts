import { useTranslation } from '@/i18n/useTranslation';

/** How many products an insurer sells, in words; nothing for none. */
export function useProductCount(): (products: readonly unknown[] | null | undefined) => string | null {
  const { t } = useTranslation();
  return (products) => {
    const count = products?.length ?? 0;
    if (count === 0) return null;
    return count === 1 ? t('productsCountOne') : t('productsCount', { count });
  };
}
