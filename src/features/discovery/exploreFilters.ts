import type { InstitutionRecord } from '@/core/api/institutions';
import { alphabet } from '@/core/domain/alphabet';
import { CATEGORIES } from '@/core/domain/categories';
import type { CopyKey } from '@/i18n/en';
import { institutionLogo } from '@/ui/art/institutionLogo';
import type { FilterSection, FilterValues } from '@/ui/filters/filterTypes';
import { matchesQuery } from '@/ui/filters/searchText';
import { sortSection } from '@/ui/filters/sections';

type Institutions = readonly InstitutionRecord[];

export const FILTER_CATEGORIES = CATEGORIES.filter(({ id }) => id !== 'more');

const productCount = ({ products }: InstitutionRecord) => products?.length ?? 0;

/** Category, provider and order, always in this order: global search puts a section of its own between them. */
export function exploreSections(
  institutions: Institutions,
  t: (key: CopyKey) => string,
): [FilterSection, FilterSection, FilterSection] {
  const providers = institutions.filter(
    (institution) => institution.type === 'insurer' && productCount(institution) > 0,
  );
  return [
    {
      key: 'cat',
      single: false,
      title: t('filterCategory'),
      subtitle: t('filterCategoryBody'),
      options: FILTER_CATEGORIES.map(({ id, label, icon }) => ({ value: id, label: t(label), icon })),
    },
    {
      key: 'prov',
      single: false,
      title: t('filterProvider'),
      subtitle: t('filterProviderBody'),
      options: providers.map((provider) => ({
        value: provider.id,
        label: provider.short_name || provider.name,
        logoUrl: institutionLogo(provider),
        initials: provider.initials ?? '',
      })),
    },
    {
      ...sortSection(t, [
        { value: 'best', label: t('sortBestMatch'), icon: 'star' },
        { value: 'name', label: t('sortNameAZ'), icon: 'arrow-down-a-z' },
      ]),
      subtitle: t('filterSortBody'),
    },
  ];
}

export function offersCategory({ products }: InstitutionRecord, categoryId: string): boolean {
  const lines = CATEGORIES.find(({ id }) => id === categoryId)?.lines ?? [];
  return (products ?? []).some(({ line_code }) => {
    const code = (line_code ?? '').toUpperCase();
    return lines.some((line) => code.includes(line));
  });
}

/** A chosen category leaves out every institution without products, and so every broker. */
export function applyExploreFilters(institutions: Institutions, values: FilterValues): InstitutionRecord[] {
  const { cat = [], prov = [], sort = [] } = values;
  const found = institutions.filter(
    (institution) =>
      (cat.length === 0 || cat.some((id) => offersCategory(institution, id))) &&
      (prov.length === 0 || prov.includes(institution.id)),
  );
  return sort[0] === 'name'
    ? found.sort((a, b) => alphabet.compare(a.name, b.name))
    : found.sort((a, b) => productCount(b) - productCount(a));
}

/** What a link says twice comes as a list, and is no text. */
export const textParam = (value: string | string[] | undefined): string | undefined =>
  typeof value === 'string' ? value : undefined;

/** The values that a route parameter carries from one screen to the next. */
export function listParam(value: string | string[] | undefined): string[] {
  return typeof value === 'string' ? value.split(',').filter(Boolean) : [];
}

/** Global search takes no shorter text: it would find everything. */
export const isSearchable = (text: string): boolean => text.trim().length >= 2;

/** The words may be spread over names, city and products. */
export const isFoundBy = (query: string, institution: InstitutionRecord): boolean => {
  const { name, short_name, city, code, products } = institution;
  const sold = (products ?? []).map((product) => `${product.name ?? ''} ${product.line_code ?? ''}`);
  return matchesQuery(query, name, short_name, city, code, ...sold);
};
