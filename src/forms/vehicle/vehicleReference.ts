/*
 * Turns loosely shaped server answers into typed rows, so that forms need not check for nulls,
 * numbers sent as text or older field names. Lists of makes, models, generations and variants go
 * through one reader that drops rows without a code or a name; the reference is a single document
 * of code lists and a year range. The year helpers use that range, or a default one, to work out
 * the years on offer.
 */
import { isRecord, type JsonRecord, numberOf, recordOf, textOf, unwrapped } from '@/core/domain/json';
import { num } from '@/core/domain/num';
import { rows } from '@/core/page';

export interface VehicleMake {
  readonly code: string;
  readonly name: string;
  readonly country_of_origin: string | null;
  readonly segment?: string;
  readonly cameroon_status?: string;
  readonly market_priority?: string;
  readonly aliases: readonly string[];
  readonly models_count?: number;
}

export interface VehicleModel {
  readonly code: string;
  readonly name: string;
  readonly segment?: string;
  readonly status?: string;
  readonly aliases: readonly string[];
}

export interface VehicleGeneration {
  readonly code: string;
  readonly name: string;
  readonly year_from?: number;
  /** Absent while it is still built. */
  readonly year_to?: number;
  readonly body_type?: string;
  readonly variants_count: number;
}

export interface VehicleVariant {
  readonly code: string;
  readonly name: string;
  readonly year_from?: number;
  readonly year_to?: number;
  /**
   * Present even when the server gave no figures; each figure inside may then be undefined.
   */
  readonly specs: VehicleSpecs;
}

export interface VehicleSpecs {
  readonly power_hp?: number;
  readonly power_kw?: number;
  readonly displacement_cc?: number;
  readonly fuel_type?: string;
  readonly transmission?: string;
  readonly drivetrain?: string;
  readonly body_type?: string;
  readonly torque_nm?: number;
}

/**
 * The label is already in one language, and equals the code when the server names none.
 */
export interface ReferenceEntry {
  readonly code: string;
  readonly label: string;
}

const REFERENCE_LISTS = [
  'body_types',
  'usage_types',
  'powertrains',
  'hybrid_subtypes',
  'transmissions',
  'drive_types',
  'vehicle_classes',
  'ownership_types',
  'conditions',
] as const;

type ReferenceLists = Readonly<Record<(typeof REFERENCE_LISTS)[number], readonly ReferenceEntry[]>>;

export interface VehicleReference extends ReferenceLists {
  readonly model_years: YearRange;
}

export interface YearRange {
  readonly min: number;
  readonly max: number;
}

/**
 * Also the lowest year for a vehicle typed by hand when no range is known, so the years on offer
 * and the check agree.
 */
export const MIN_MODEL_YEAR = 1950;

export const normalizeMakes = (answer: unknown): VehicleMake[] =>
  named(answer, (row) => ({
    ...identity(row),
    country_of_origin: given(row.country_of_origin) ?? null,
    segment: given(row.segment),
    cameroon_status: given(row.cameroon_status),
    market_priority: given(row.market_priority),
    aliases: aliasesOf(row),
    models_count: numberOf(row.models_count),
  }));

export const normalizeModels = (answer: unknown): VehicleModel[] =>
  named(answer, (row) => ({
    ...identity(row),
    segment: given(row.segment),
    status: given(row.status),
    aliases: aliasesOf(row),
  }));

export const normalizeGenerations = (answer: unknown): VehicleGeneration[] =>
  named(answer, (row) => ({
    ...identity(row),
    ...yearsOf(row),
    body_type: stated(row.body_type),
    variants_count: num(row.variants_count) ?? 0,
  }));

/**
 * engine_label wins over name whenever it is given.
 */
export const normalizeVariants = (answer: unknown): VehicleVariant[] =>
  named(answer, (row) => ({
    code: given(row.code) ?? '',
    name: given(row.engine_label ?? row.name) ?? '',
    ...yearsOf(row),
    specs: specsOf(row),
  }));

/** The lists that every vehicle chooses from, in one language. */
export function normalizeReference(answer: unknown, language = 'en', now = new Date()): VehicleReference {
  const document = unwrapped(answer);
  // Every list is there afterwards, empty if the answer lacks it, which is what the cast relies
  // on.
  const lists = Object.fromEntries(
    REFERENCE_LISTS.map((name) => [name, entriesOf(document[name], language)]),
  ) as unknown as ReferenceLists;
  // Each bound falls back on its own: an answer with only a max of 2025 gives 1950 to 2025.
  const { min, max } = recordOf(document.model_years);
  return {
    ...lists,
    model_years: { min: numberOf(min) ?? MIN_MODEL_YEAR, max: numberOf(max) ?? nextYear(now) },
  };
}

/** A code in the words of the reference; one that it does not list stays as it is. */
export const inWords = (entries: readonly ReferenceEntry[] | undefined, code: string | undefined) =>
  entries?.find((entry) => entry.code === code)?.label ?? code;

/** Latest first. */
export function modelYears(range?: YearRange | null, now = new Date()): string[] {
  const { min, max } = range ?? { min: MIN_MODEL_YEAR, max: nextYear(now) };
  // For 2020 to 2022 the length is 3, counted down from 2022. A max below the min gives an empty
  // list.
  return Array.from({ length: Math.max(0, max - min + 1) }, (_, index) => String(max - index));
}

/** The years in which a generation was built. */
export const generationYears = (
  generation: VehicleGeneration,
  range?: YearRange | null,
  now = new Date(),
): string[] => modelYears(range, now).filter((year) => wasBuiltIn(generation, year));

/**
 * Both ends count. From 2013 with no end, "2012" fails while "2013" and "2027" pass. Without a
 * start every year passes, even if an end is known.
 */
export const wasBuiltIn = ({ year_from, year_to = Infinity }: VehicleGeneration, year: string): boolean =>
  year_from === undefined || (Number(year) >= year_from && Number(year) <= year_to);

export const nextYear = (now: Date): number => now.getFullYear() + 1;

function named<T extends { readonly code: string; readonly name: string }>(
  answer: unknown,
  read: (row: JsonRecord) => T,
): T[] {
  return rows(answer)
    .map((row) => read(recordOf(row)))
    .filter(({ code, name }) => code && name);
}

const identity = (row: JsonRecord) => ({ code: given(row.code) ?? '', name: given(row.name) ?? '' });

/**
 * A null must become undefined here: the default of Infinity in wasBuiltIn replaces undefined
 * only, and a null end would compare as 0 and shut out every year.
 */
const yearsOf = (row: JsonRecord) => ({
  year_from: num(row.year_from) ?? undefined,
  year_to: num(row.year_to) ?? undefined,
});

/** Also a number, as its text. */
const given = (value: unknown): string | undefined =>
  value === undefined || value === null ? undefined : String(value);

/**
 * Blank text counts as not given, so that a held value can stand in through ??, as the body type
 * does in pickGeneration. Other text is returned as it came, untrimmed.
 */
const stated = (value: unknown): string | undefined => (textOf(value)?.trim() ? textOf(value) : undefined);

/**
 * Aliases of 1 and an empty string give just "1"; anything but an array gives none.
 */
const aliasesOf = ({ aliases }: JsonRecord): string[] =>
  Array.isArray(aliases) ? aliases.map((alias) => given(alias) ?? '').filter(Boolean) : [];

/** The specifications stand in a record of their own, or under older names beside it. */
function specsOf(row: JsonRecord): VehicleSpecs {
  // An answer without this record reads as an empty one, so the older names beside it are used.
  const specs = recordOf(row.specs);
  // Figures sent as text are read too: "110" becomes 110.
  const number = (value: unknown) => num(value) ?? undefined;
  return {
    power_hp: number(specs.power_hp),
    power_kw: number(specs.power_kw),
    displacement_cc: number(specs.displacement_cc ?? row.engine_capacity_cc),
    fuel_type: stated(specs.fuel_type ?? row.powertrain),
    transmission: stated(specs.transmission ?? row.transmission),
    drivetrain: stated(specs.drivetrain ?? row.drive_type),
    body_type: stated(specs.body_type ?? row.body_type),
    torque_nm: number(specs.torque_nm),
  };
}

function entriesOf(list: unknown, language: string): ReferenceEntry[] {
  if (!Array.isArray(list)) return [];
  return list.map(recordOf).flatMap(({ code: raw, label }) => {
    const code = given(raw);
    // An empty array makes flatMap leave the entry out, since one without a code could not be
    // chosen.
    if (!code) return [];
    // The label may be a record by language or a plain text. For "fr", a label with only "en"
    // gives the English text; with no usable text the code is shown.
    const name = isRecord(label) ? (label[language] ?? label.en) : label;
    return { code, label: textOf(name) || code };
  });
}
