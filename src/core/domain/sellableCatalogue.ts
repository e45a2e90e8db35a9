import { decimal } from '@/i18n/format';
import type { SellableProduct } from '../api/distribution';
import { alphabet } from './alphabet';
import { num } from './num';
import { nameOf } from './text';

export interface CatalogueGroup {
  /** A line code in upper case; "OTHER" for products without one. */
  line: string;
  items: SellableProduct[];
}

export function catalogueName(product: SellableProduct, language?: string): string {
  return nameOf(product.name, product.product_id, language);
}

/** By product line. What may be sold comes first, and so do the lines that have any of it. */
export function groupCatalogue(products: readonly SellableProduct[], language?: string): CatalogueGroup[] {
  const sorted = [...products].sort(
    (a, b) =>
      Number(Boolean(b.sellable)) - Number(Boolean(a.sellable)) ||
      alphabet.compare(a.line_code ?? '', b.line_code ?? '') ||
      alphabet.compare(nameOf(a.name, '', language), nameOf(b.name, '', language)),
  );
  const groups = new Map<string, SellableProduct[]>();
  for (const product of sorted) {
    const line = product.line_code?.toUpperCase() || 'OTHER';
    groups.set(line, [...(groups.get(line) ?? []), product]);
  }
  return [...groups].map(([line, items]) => ({ line, items }));
}

export function commissionPercent(basisPoints: number | null | undefined, language?: string): string | null {
  const points = num(basisPoints);
  return points === null ? null : `${decimal(Math.round(points) / 100, language)} %`;
}
