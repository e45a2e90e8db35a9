import { CATEGORIES } from '@/core/domain/categories';
import type { InsurerMark } from '@/features/insurers/insurerMark';
import type { Translator } from '@/i18n/useTranslation';
import type { FilterOption, FilterSection } from '@/ui/filters/filterTypes';

/** What a policy, or a claim on it, is filtered by. */
export interface CoverFacts {
  /** The id of its product category, or nothing. */
  line: string;
  provider: InsurerMark;
  providerId: string;
}

/** Filters by category and insurer. They offer only what the customer has. */
export function coverSections(rows: readonly CoverFacts[], t: Translator['t']): FilterSection[] {
  const providers = new Map<string, FilterOption>();
  for (const { providerId, provider } of rows) {
    if (!providerId || providers.has(providerId)) continue;
    const { name, logoUrl, initials } = provider;
    providers.set(providerId, { value: providerId, label: name || t('licensedCarrier'), logoUrl, initials });
  }
  return [
    {
      key: 'line',
      single: false,
      title: t('filterCategory'),
      subtitle: t('filterCategoryBody'),
      options: CATEGORIES.filter(({ id }) => rows.some(({ line }) => line === id)).map(
        ({ id, label, icon }) => ({ value: id, label: t(label), icon }),
      ),
    },
    {
      key: 'provider',
      single: false,
      title: t('filterProvider'),
      subtitle: t('filterProviderBody'),
      options: [...providers.values()],
    },
  ];
}

export const coverMatchers = {
  line: (row: CoverFacts, value: string) => row.line === value,
  provider: (row: CoverFacts, value: string) => row.providerId === value,
};
