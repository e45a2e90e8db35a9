import { withoutAccents } from '@/core/domain/text';
import { copyText } from '@/i18n/copyText';

/** The code of the choice that is not listed. */
export const OTHER = 'OTHER';

export const OTHER_VALUE: MasterValue = {
  code: OTHER,
  label: { en: copyText('en', 'mdOther'), fr: copyText('fr', 'mdOther') },
  is_other: true,
};

/** Where a form keeps the text that goes with `OTHER`. */
export const otherKey = (key: string) => `${key}_other`;

/** One value of a list that the server keeps, such as a city or an occupation. */
export interface MasterValue {
  readonly code: string;
  readonly label: { readonly en: string; readonly fr: string };
  /** Code of the value above it, such as the region of a city. */
  readonly parent?: string;
  readonly aliases?: readonly string[];
  /** `also_parents`, else `categories`, name further values that it stands under. */
  readonly attributes?: Readonly<Record<string, unknown>>;
  readonly is_other?: boolean;
  /** Often chosen: it comes earlier in a search. */
  readonly common?: boolean;
}

export interface MasterList {
  readonly code: string;
  readonly label: { readonly en: string; readonly fr: string };
  /** "list" of the same domain, or "domain.list". */
  readonly parent_list?: string;
  readonly selection?: unknown;
  readonly allow_other?: unknown;
  readonly values: readonly MasterValue[];
}

export interface MasterDomain {
  readonly code: string;
  readonly catalog_version: unknown;
  readonly lists: readonly MasterList[];
}

export interface MasterSection {
  readonly title: string;
  readonly data: readonly MasterValue[];
}

/** The form in which names are compared: "Extrême-Nord" reads "extreme nord". */
export function normalizeLabel(value: unknown): string {
  return withoutAccents(String(value ?? ''))
    .replace(/œ/gi, 'oe')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, ' ')
    .trim();
}

export const isOtherValue = (value: MasterValue): boolean => value.is_other === true || value.code === OTHER;

export const labelOf = ({ label, code }: MasterValue, language: string): string =>
  (language === 'fr' && label.fr) || label.en || code;

/** The values that stand under a parent, and those that stand under none. */
export function narrowByParent(
  values: readonly MasterValue[],
  parent?: string | null,
): readonly MasterValue[] {
  if (!parent || parent === OTHER) return values;
  return values.filter(({ is_other, parent: own, attributes }) => {
    if (is_other || !own || own === parent) return true;
    const others = attributes?.also_parents ?? attributes?.categories;
    return Array.isArray(others) && others.includes(parent);
  });
}

/** While the department is open, its region still says which towns there are. */
export function narrowByGrandparent(
  values: readonly MasterValue[],
  parents: readonly MasterValue[] | undefined,
  grandparent: string | undefined,
): readonly MasterValue[] {
  if (!grandparent || !parents?.length) return values;
  const within = narrowByParent(parents, grandparent).map(({ code }) => code);
  return values.filter((value) => within.some((parent) => narrowByParent([value], parent).length > 0));
}

/** Sections under the names of the parents, in the order of their first values. */
export function groupByParent(
  values: readonly MasterValue[],
  parents: readonly MasterValue[] | null | undefined,
  language: string,
): MasterSection[] {
  if (!parents || !values.some((value) => value.parent)) return [{ title: '', data: values }];
  const titles = new Map(parents.map((parent) => [parent.code, labelOf(parent, language)]));
  const sections = new Map<string, MasterValue[]>();
  for (const value of values) {
    const title = value.parent ? (titles.get(value.parent) ?? value.parent) : '';
    const section = sections.get(title);
    if (section) section.push(value);
    else sections.set(title, [value]);
  }
  return [...sections].map(([title, data]) => ({ title, data }));
}
