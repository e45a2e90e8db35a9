/*
 * Turns the line code of a product into a family, a name to show and the asset types it insures.
 * The name is looked up through the family, and a code without one is put into words instead.
 */
import { copyText } from '@/i18n/copyText';
import { humanize } from './text';

/** Families of product lines, each with the beginnings of its line codes. */
export const LINE_FAMILIES = {
  motor: ['MOTOR', 'AUTO'],
  health: ['HEALTH', 'MEDICAL'],
  travel: ['TRAVEL'],
  home: ['HOME', 'PROPERTY', 'MRH'],
  business: ['BUSINESS', 'SME', 'COMMERCIAL', 'LIABILITY'],
  life: ['LIFE'],
  accident: ['ACCIDENT', 'PA'],
} as const satisfies Record<string, readonly string[]>;
export type LineFamily = keyof typeof LINE_FAMILIES;

export function lineFamily(lineCode: string | null | undefined): LineFamily | null {
  const code = (lineCode ?? '').toUpperCase();
  const families = Object.keys(LINE_FAMILIES) as LineFamily[];
  // The first family with a matching prefix wins, so the order of LINE_FAMILIES counts. An empty
  // code begins with none of the prefixes and gives null.
  return families.find((family) => LINE_FAMILIES[family].some((prefix) => code.startsWith(prefix))) ?? null;
}

/** A product line in the person's words: "Motor Insurance". */
export function lineName(lineCode: string | null | undefined, language?: string): string {
  const family = lineFamily(lineCode);
  return family ? copyText(language, `lineFamily_${family}`) : humanize(lineCode);
}

const BASE_ASSET_TYPES: ReadonlyMap<string, readonly string[]> = new Map([
  ['MOTOR', ['VEHICLE', 'MOTOR', 'CAR', 'MOTORCYCLE']],
  ['HOME', ['PROPERTY', 'HOME', 'BUILDING']],
]);

/** The types of assets that a product line insures. */
export function assetTypesForLine(
  types: readonly { code?: string | null; line_code?: string | null }[] | null | undefined,
  line: string,
): string[] {
  // The line is compared as written, unlike in lineFamily, which ignores case.
  const ofServer = (types ?? []).filter((type) => type.line_code === line && type.code);
  // The Set drops repeats and keeps the base types first.
  return [
    ...new Set([
      ...(BASE_ASSET_TYPES.get(line) ?? []),
      ...ofServer.map((type) => String(type.code).toUpperCase()),
    ]),
  ];
}
