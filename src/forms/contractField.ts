import { filledText, isRecord, type JsonRecord, numberOf, recordOf, textOf } from '@/core/domain/json';
import { humanize } from '@/core/domain/text';

export type FieldKind =
  | 'text'
  | 'number'
  | 'money'
  | 'select'
  | 'date'
  | 'boolean'
  | 'vehicle_make'
  | 'vehicle_model'
  | 'vehicle_generation'
  | 'vehicle_variant'
  | 'select_master'
  | 'multi_select_master'
  | 'repeater'
  | 'file';

export interface FieldOption {
  readonly value: string;
  readonly label: string;
  readonly labelFr?: string;
}

/** The shares of a repeater's items must add up, in each group if there are groups. */
export interface Allocation {
  readonly field: string;
  readonly total: number;
  readonly group_by?: string;
}

/** One question of a form. */
export interface ContractFieldSpec {
  readonly key: string;
  readonly label: string;
  readonly labelFr?: string;
  readonly type: FieldKind;
  readonly options?: readonly FieldOption[];
  readonly required?: boolean;
  readonly placeholder?: string;
  readonly help?: string;
  /** Bounds of a number, or of an amount in francs. */
  readonly min?: number;
  readonly max?: number;
  /** Where the values come from, in words. */
  readonly source?: string;
  /** Key of the name that goes with a vehicle's code, or stands without one. */
  readonly textKey?: string;
  /** A change of that field empties this one. */
  readonly dependsOn?: string;
  /** The list of the vehicle reference that holds the options. */
  readonly reference?: VehicleReferenceList;
  readonly visibleWhen?: Readonly<Record<string, readonly string[]>>;
  readonly visibleIf?: JsonRecord;
  /** The list of master data that holds the values. */
  readonly master?: { readonly domain: string; readonly list: string };
  readonly parentField?: string;
  readonly parentCode?: string;
  /** Absent is not the same as false. */
  readonly otherAllowed?: boolean;
  readonly pattern?: string;
  readonly minLength?: number;
  readonly maxLength?: number;
  readonly multiline?: boolean;
  readonly minItems?: number;
  readonly maxItems?: number;
  readonly itemFields?: readonly ContractFieldSpec[];
  readonly allocation?: Allocation;
  /** The address that lists the choices, and the member of its rows that is the value. */
  readonly endpoint?: string;
  readonly valueKey?: string;
  /** Why the text is sent as typed. "IDENTIFIER" still counts as a code. */
  readonly freeText?: string;
  /** "today", "now", or a date. */
  readonly dateMin?: string;
  readonly dateMax?: string;
  readonly withTime?: boolean;
  /** False: asked and checked, but never sent. */
  readonly submit?: boolean;
  readonly composeInto?: string;
  readonly composeFrom?: readonly string[];
  readonly defaultValue?: string;
}

export type VehicleReferenceList =
  'body_types' | 'powertrains' | 'hybrid_subtypes' | 'transmissions' | 'usage_types' | 'vehicle_classes';

/** The fields whose options come from the vehicle reference. */
export const VEHICLE_REFERENCE: ReadonlyMap<string, VehicleReferenceList> = new Map([
  ['body_type', 'body_types'],
  ['powertrain', 'powertrains'],
  ['hybrid_subtype', 'hybrid_subtypes'],
  ['transmission', 'transmissions'],
  ['vehicle_usage', 'usage_types'],
  ['vehicle_class', 'vehicle_classes'],
]);

const KINDS: ReadonlyMap<string, FieldKind> = new Map<string, FieldKind>([
  ...(
    [
      'text',
      'number',
      'money',
      'select',
      'date',
      'boolean',
      'vehicle_make',
      'vehicle_model',
      'vehicle_generation',
      'vehicle_variant',
      'select_master',
      'multi_select_master',
      'repeater',
      'file',
    ] as const
  ).map((kind) => [kind, kind] as const),
  ['integer', 'number'],
  ['decimal', 'number'],
  ['enum', 'select'],
  ['bool', 'boolean'],
  ['checkbox', 'boolean'],
]);

/** Reads a field as the server describes it. One without a key gives nothing. */
export function parseContractField(raw: unknown): ContractFieldSpec | null {
  const field = recordOf(raw);
  const key = filledText(field.key);
  if (!key) return null;

  const options = Array.isArray(field.options) ? readOptions(field.options) : undefined;
  const reference = VEHICLE_REFERENCE.get(key);
  const endpoint = filledText(field.endpoint);
  const source = recordOf(field.source);
  const [domain, list] = [textOf(source.domain), textOf(source.list)];
  const master = domain !== undefined && list !== undefined ? { domain, list } : undefined;

  let type = KINDS.get(String(field.type ?? '').toLowerCase()) ?? 'text';
  const hasChoices = Boolean(options?.length || reference || endpoint);
  if (type === 'select' && !hasChoices) type = 'text';
  if ((type === 'select_master' || type === 'multi_select_master') && !master && !endpoint) type = 'text';
  const isDate = type === 'date';

  return {
    key,
    label: textOf(field.label) ?? textOf(field.label_en) ?? key,
    labelFr: textOf(field.label_fr),
    type,
    options,
    required: field.required === true,
    placeholder: filledText(field.placeholder),
    help: filledText(field.help),
    min: numberOf(field.min),
    max: numberOf(field.max),
    source: filledText(field.source),
    textKey: filledText(field.text_key),
    dependsOn: filledText(field.depends_on),
    reference,
    visibleWhen: isRecord(field.visible_when) ? readConditions(field.visible_when) : undefined,
    visibleIf: isRecord(field.visible_if) ? field.visible_if : undefined,
    master,
    parentField: filledText(source.parent) ?? filledText(field.parent_field),
    parentCode: filledText(source.parent_code) ?? filledText(field.parent),
    otherAllowed: eitherFlag(field.allow_other, field.other_allowed),
    pattern: textOf(field.pattern),
    minLength: numberOf(field.min_length),
    maxLength: numberOf(field.max_length),
    multiline: field.multiline === true || undefined,
    minItems: numberOf(field.min_items),
    maxItems: numberOf(field.max_items),
    itemFields: Array.isArray(field.item_fields) ? parseFields(field.item_fields) : undefined,
    allocation: isRecord(field.allocation) ? (field.allocation as unknown as Allocation) : undefined,
    endpoint,
    valueKey: endpoint && (filledText(field.value_key) ?? 'id'),
    freeText: isRecord(field.free_text) ? (filledText(field.free_text.reason) ?? 'UNCLASSIFIED') : undefined,
    dateMin: isDate ? filledText(field.min) : undefined,
    dateMax: isDate ? filledText(field.max) : undefined,
    withTime: (isDate && field.with_time === true) || undefined,
    submit: field.submit === false ? false : undefined,
    composeInto: textOf(field.compose_into),
    composeFrom: Array.isArray(field.compose_from) ? field.compose_from.map(String) : undefined,
    defaultValue:
      field.default === undefined || typeof field.default === 'object' ? undefined : String(field.default),
  };
}

export const parseFields = (raw: readonly unknown[]): ContractFieldSpec[] =>
  raw.map(parseContractField).filter((field) => field !== null);

/** The name of a question or of a choice. */
export const fieldLabel = (
  { label, labelFr }: Pick<ContractFieldSpec, 'label' | 'labelFr'>,
  language: string,
): string => (language === 'fr' && labelFr) || label;

function readOptions(raw: readonly unknown[]): FieldOption[] {
  return raw
    .map((entry) => {
      if (typeof entry === 'string') return { value: entry, label: humanize(entry) };
      const { value, label, label_fr } = recordOf(entry);
      return { value: String(value ?? ''), label: String(label ?? value ?? ''), labelFr: textOf(label_fr) };
    })
    .filter((option) => option.value);
}

const readConditions = (raw: JsonRecord) =>
  Object.fromEntries(Object.entries(raw).map(([key, values]) => [key, [values].flat().map(String)]));

function eitherFlag(first: unknown, second: unknown): boolean | undefined {
  if (first === true || second === true) return true;
  return first === false || second === false ? false : undefined;
}
