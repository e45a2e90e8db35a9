import { isOtherValue, labelOf, type MasterValue, normalizeLabel } from '@/forms/masterValues';
import type { Place } from '@/platform/location';

/** The values of the geography lists that an address means. */
export interface PlaceMatch {
  readonly region?: MasterValue;
  readonly department?: MasterValue;
  readonly city?: MasterValue;
  /** The address in its own words. */
  readonly townText?: string;
  readonly regionText?: string;
}

export interface PlaceLists {
  readonly regions: readonly MasterValue[];
  readonly departments?: readonly MasterValue[];
  readonly cities?: readonly MasterValue[];
}

const FILLERS = new Set(
  'region province de du des la le l the of departement department division'.split(' '),
);

const FRENCH: Readonly<Record<string, string>> = {
  north: 'nord',
  south: 'sud',
  west: 'ouest',
  east: 'est',
  far: 'extreme',
  adamawa: 'adamaoua',
  northwest: 'nordouest',
  southwest: 'sudouest',
};

/** "North-West Region" and "Région du Nord-Ouest" both read "nord ouest". */
export const placeKey = (text: unknown): string =>
  normalizeLabel(text)
    .split(' ')
    .filter((word) => !FILLERS.has(word))
    .map((word) => FRENCH[word] ?? word)
    .join(' ');

export function findPlace(values: readonly MasterValue[], text: unknown): MasterValue | undefined {
  const wanted = placeKey(text);
  if (!wanted) return undefined;
  const named = values.filter((value) => !isOtherValue(value));
  return (
    named.find((value) => keysOf(value).includes(wanted)) ??
    named.find((value) => keysOf(value).map(joined).includes(joined(wanted)))
  );
}

export function matchPlace(
  place: Place | null | undefined,
  { regions, departments = [], cities = [] }: PlaceLists,
): PlaceMatch {
  if (!place) return {};
  const region = findPlace(regions, place.region);
  const isInRegion = (department?: MasterValue) =>
    !region || !department?.parent || department.parent === region.code;
  const above = (city: MasterValue) => departments.find(({ code }) => code === city.parent);

  // Two regions may have towns of the same name.
  const city = [place.city, place.district, place.subregion]
    .map((text) => findPlace(cities, text))
    .find((found) => found && isInRegion(above(found)));
  const named = findPlace(departments, place.subregion) ?? findPlace(departments, place.district);
  const department = (city && above(city)) ?? (isInRegion(named) ? named : undefined);

  return {
    region: region ?? regions.find(({ code }) => code === department?.parent),
    department,
    city,
    townText: (place.city || place.district || place.subregion)?.trim() || undefined,
    regionText: place.region?.trim() || undefined,
  };
}

export function placeSummary({ city, region, townText, regionText }: PlaceMatch, language: string): string {
  const town = city ? labelOf(city, language) : townText;
  return [town, region ? labelOf(region, language) : regionText].filter(Boolean).join(', ');
}

const keysOf = ({ label, code, aliases = [] }: MasterValue): string[] =>
  [label.en, label.fr, code, ...aliases].map(placeKey).filter(Boolean);

const joined = (key: string) => key.replaceAll(' ', '');
