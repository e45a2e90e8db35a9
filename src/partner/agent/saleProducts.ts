import type { CopyKey } from '@/i18n/en';
import type { Translator } from '@/i18n/useTranslation';

/** What an agent sells on the spot. The server knows each product by its English name. */
export const SALE_PRODUCTS: readonly { value: string; label: CopyKey }[] = [
  { value: 'Motor Third Party', label: 'agMotorThirdParty' },
  { value: 'Motor Comprehensive', label: 'agMotorComprehensive' },
  { value: 'Travel', label: 'catTravel' },
  { value: 'Health', label: 'catHealth' },
];

export function saleProductName(t: Translator['t'], product?: string | null): string | null | undefined {
  const known = SALE_PRODUCTS.find(({ value }) => value === product);
  return known ? t(known.label) : product;
}
