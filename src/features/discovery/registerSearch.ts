/*
 * Narrows lists of insurers and brokers by typed text, branch or city, and counts the official
 * entries. Text is folded on both sides before it is compared, so case, accents and outer spaces
 * make no difference. Entries keep the order they came in.
 */
import type { InstitutionRecord } from '@/core/api/institutions';
import { alphabet } from '@/core/domain/alphabet';
import { withoutAccents } from '@/core/domain/text';
import { insurerCities, textsOf } from './registerEntry';

type Entries = readonly InstitutionRecord[];

export type RegisterBranch = 'all' | 'IARD' | 'LIFE';

const fold = (text: string) => withoutAccents(text).toLowerCase().trim();

/** The whole query must lie within one field. */
function hits(query: string, ...fields: unknown[]): boolean {
  const wanted = fold(query);
  // An empty query matches everything, which leaves the branch alone to decide in filterInsurers.
  return wanted === '' || fields.flatMap(textsOf).some((field) => fold(field).includes(wanted));
}

export function filterInsurers(entries: Entries, branch: RegisterBranch, query: string): InstitutionRecord[] {
  return entries.filter(
    (entry) =>
      (branch === 'all' || entry.branch === branch) &&
      hits(
        query,
        entry.name,
        entry.short_name,
        entry.canonical_id,
        entry.product_families,
        insurerCities(entry),
      ),
  );
}

/** Digits find a broker by its number in the register, and by nothing else. */
export function filterBrokers(entries: Entries, query: string): InstitutionRecord[] {
  const typed = query.trim();
  if (/^\d+$/.test(typed))
    return entries.filter(({ regulator_number }) => regulator_number === Number(typed));
  return entries.filter(({ name, city, canonical_id }) => hits(typed, name, city, canonical_id));
}

export function filterByCity(entries: Entries, city: string | null): Entries {
  // Without a city the very same array goes back, not a copy.
  if (!city) return entries;
  const wanted = fold(city);
  return entries.filter((entry) => insurerCities(entry).some((own) => fold(own) === wanted));
}

/** The cities to choose from. */
export function directoryCities(entries: Entries): string[] {
  // The set drops exact duplicates only: "Douala" and "DOUALA" both stay, and either one finds the
  // entries of both through filterByCity.
  return [...new Set(entries.flatMap(insurerCities))].sort(alphabet.compare);
}

export interface RegisterCounts {
  total: number;
  IARD: number;
  LIFE: number;
}

export function registerCounts(entries: Entries): RegisterCounts {
  // An official entry without a branch counts in the total alone, so the total can exceed IARD and
  // LIFE together.
  const official = entries.filter(({ is_official_register }) => is_official_register === true);
  const ofBranch = (name: RegisterBranch) => official.filter(({ branch }) => branch === name).length;
  return { total: official.length, IARD: ofBranch('IARD'), LIFE: ofBranch('LIFE') };
}
