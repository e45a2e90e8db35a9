import type { CatalogueLine } from '@/core/api/catalogue';
import type { InstitutionRecord } from '@/core/api/institutions';
import type { ProductCategory } from '@/core/domain/categories';
import { statusCode } from '@/core/domain/statuses';
import { localized } from '@/core/domain/text';
import { rows } from '@/core/page';

type Lines = Pick<ProductCategory, 'lines'>;

/** The products of an insurer that belong to a category. */
export function productsOf(insurer: InstitutionRecord, { lines }: Lines) {
  return (insurer.products ?? []).filter((product) => lines.includes(statusCode(product.line_code)));
}

export function insurersOf(category: Lines, insurers: readonly InstitutionRecord[]): InstitutionRecord[] {
  return insurers.filter((insurer) => productsOf(insurer, category).length > 0);
}

/** What the catalogue says of a category: its own line, else one that begins like it, such as "MOTOR_FLEET". */
export function catalogueLine(
  { lines }: Lines,
  catalogue: readonly CatalogueLine[],
): CatalogueLine | undefined {
  const find = (matches: (code: string) => boolean) =>
    catalogue.find((entry) => matches(statusCode(entry.code)));
  return find((code) => lines.includes(code)) ?? find((code) => lines.some((line) => code.startsWith(line)));
}

export function coverNames(entries: CatalogueLine['coverages'], language: string): string[] {
  return rows(entries)
    .map((entry) => localized(entry.name, language) || (entry.code ?? ''))
    .filter((name) => name !== '');
}
