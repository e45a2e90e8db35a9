import type { InstitutionProduct, InstitutionRecord } from '@/core/api/institutions';
import { type ProductCategory, productCategory } from '@/core/domain/categories';
import { num } from '@/core/domain/num';
import { type DirectoryInfo, type HeadOffice, telUrl } from '../registerEntry';

const joined = (...parts: (string | null)[]) => parts.filter(Boolean).join(', ');

/** What the maps are asked for; a head office is always somewhere in the country. */
export const directionsText = ({ address, city }: HeadOffice): string => joined(address, city, 'Cameroun');

/** The city is named once, also when the address ends in it. */
export const addressLine = ({ address, city }: HeadOffice): string =>
  joined(address, city && address?.includes(city) ? null : city);

export const firstCallable = ({ phones }: DirectoryInfo): string | null =>
  phones.map(telUrl).find((link) => link !== null) ?? null;

/** Each category once, with the first product in it. */
export function categoriesOf(
  products: readonly InstitutionProduct[],
): { category: ProductCategory; product: InstitutionProduct }[] {
  const found = new Map<string, { category: ProductCategory; product: InstitutionProduct }>();
  for (const product of products) {
    const category = productCategory(product.name, product.line_code);
    if (category && !found.has(category.id)) found.set(category.id, { category, product });
  }
  return [...found.values()];
}

/** The server counts also branches that it does not list. */
export const branchCount = ({ branch_count }: InstitutionRecord, { branches }: DirectoryInfo): number =>
  num(branch_count) ?? branches.length;
