import { type LineFamily, lineFamily } from '@/core/domain/lines';
import type { CopyKey } from '@/i18n/en';
import type { Translator } from '@/i18n/useTranslation';

/** What an agent sells on the spot. The server knows each product by its English name. */
export const SALE_PRODUCTS: readonly { value: string; label: CopyKey; line: LineFamily }[] = [
  { value: 'Motor Third Party', label: 'agMotorThirdParty', line: 'motor' },
  { value: 'Motor Comprehensive', label: 'agMotorComprehensive', line: 'motor' },
  { value: 'Travel', label: 'catTravel', line: 'travel' },
  { value: 'Health', label: 'catHealth', line: 'health' },
];

const ofLine = (code?: string | null) => SALE_PRODUCTS.filter(({ line }) => line === lineFamily(code));

/** All other lines their clients buy themselves. */
export const isSoldByAgents = (line?: string | null): boolean => ofLine(line).length > 0;

export const lineOfProduct = (product?: string | null): LineFamily | undefined =>
  SALE_PRODUCTS.find(({ value }) => value === product)?.line;

/** What a new sale begins with. A line that has several products leaves the choice to the agent. */
export function firstProduct(line?: string): string {
  const [first, ...more] = line ? ofLine(line) : SALE_PRODUCTS.slice(0, 1);
  return first && more.length === 0 ? first.value : '';
}

export function saleProductName(t: Translator['t'], product?: string | null): string | null | undefined {
  const known = SALE_PRODUCTS.find(({ value }) => value === product);
  return known ? t(known.label) : product;
}
