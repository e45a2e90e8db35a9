/*
 * Builds the filter sections for a list of insurers and applies the values chosen in them. Both
 * functions rely on the keys "branch" and "city" and on the value "all", so these have to change
 * together.
 */
import type { InstitutionRecord } from '@/core/api/institutions';
import type { CopyKey } from '@/i18n/en';
import type { FilterSection, FilterValues } from '@/ui/filters/filterTypes';
import {
  directoryCities,
  filterByCity,
  filterInsurers,
  type RegisterBranch,
  registerCounts,
} from './registerSearch';

type Insurers = readonly InstitutionRecord[];

/**
 * Each row holds the filter value, its label and the member of registerCounts to show; "all" reads
 * "total".
 */
const BRANCHES = [
  ['all', 'branchAll', 'total'],
  ['IARD', 'branchIARD', 'IARD'],
  ['LIFE', 'branchLIFE', 'LIFE'],
] as const;

/** A register with one city offers no choice of cities. */
export function insurerListSections(insurers: Insurers, t: (key: CopyKey) => string): FilterSection[] {
  const counts = registerCounts(insurers);
  const cities = directoryCities(insurers);
  const branch: FilterSection = {
    key: 'branch',
    single: true,
    title: t('filterBranch'),
    options: BRANCHES.map(([value, label, count]) => ({
      value,
      label: counts[count] > 0 ? `${t(label)} (${counts[count]})` : t(label),
    })),
  };
  if (cities.length < 2) return [branch];
  const city: FilterSection = {
    key: 'city',
    single: true,
    title: t('filterByCity'),
    options: [{ value: 'all', label: t('cityAll') }, ...cities.map((name) => ({ value: name, label: name }))],
  };
  return [branch, city];
}

export function runInsurerList(insurers: Insurers, { branch, city }: FilterValues, query: string): Insurers {
  // A single choice still arrives as a list. No choice means "all", which filterByCity receives as
  // null.
  const chosen = city?.[0] ?? 'all';
  const found = filterInsurers(insurers, (branch?.[0] ?? 'all') as RegisterBranch, query);
  return filterByCity(found, chosen === 'all' ? null : chosen);
}
