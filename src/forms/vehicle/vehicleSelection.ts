import type { FormValues } from '@/forms/formValues';
import { inWords, type VehicleReference, type VehicleVariant } from './vehicleReference';

/** The vehicle chosen, or typed by hand. */
export interface VehicleSelection {
  readonly make_code?: string;
  readonly make: string;
  readonly model_code?: string;
  /** Empty while only a make is chosen. */
  readonly model: string;
  readonly year?: string;
  readonly generation_code?: string;
  readonly generation?: string;
  readonly variant_code?: string;
  readonly variant?: string;
  readonly body_type?: string;
  readonly powertrain?: string;
  readonly transmission?: string;
  readonly drive_type?: string;
  readonly engine_capacity_cc?: string;
  readonly power_hp?: string;
  readonly vehicle_usage?: string;
  readonly vin?: string;
  readonly registration_number?: string;
  readonly engine_number?: string;
  /** Typed by hand, and the reference does not know it. */
  readonly manual?: boolean;
  /** The server's review of a vehicle that was proposed to it. */
  readonly review_id?: string;
}

/** Members of a selection that a form holds too, under other names where they differ. */
const VALUE_KEYS: readonly (readonly [keyof VehicleSelection, string])[] = [
  ...(
    [
      'year',
      'body_type',
      'powertrain',
      'transmission',
      'vehicle_usage',
      'vin',
      'registration_number',
      'engine_number',
      'drive_type',
      'engine_capacity_cc',
      'power_hp',
    ] as const
  ).map((key) => [key, key] as const),
  ['review_id', 'vehicle_review_id'],
  ['generation_code', 'vehicle_generation_code'],
  ['variant_code', 'vehicle_variant_code'],
];

export function selectionToValues(selection: VehicleSelection): FormValues {
  const { make, model, make_code = '', model_code = '' } = selection;
  const known = VALUE_KEYS.filter(([member]) => selection[member]);
  return {
    make,
    model,
    make_code,
    model_code,
    ...Object.fromEntries(known.map(([member, key]) => [key, String(selection[member])])),
  };
}

/** The vehicle that a form's values describe; null without a make. */
export function valuesToSelection(values: FormValues): VehicleSelection | null {
  const { make, model = '', make_code, model_code } = values;
  if (!make) return null;
  const known = VALUE_KEYS.filter(([, key]) => values[key]);
  return {
    make,
    model,
    make_code: make_code || undefined,
    model_code: model_code || undefined,
    manual: !make_code || (model !== '' && !model_code),
    ...Object.fromEntries(known.map(([member, key]) => [member, values[key]])),
  };
}

export function selectionLabel({
  make,
  model,
  generation,
  year,
  variant,
}: Pick<VehicleSelection, 'make' | 'model' | 'generation' | 'year' | 'variant'>): string {
  const name = [make, model, generation].filter(Boolean).join(' ');
  return [name, year, variant].filter(Boolean).join(' · ');
}

export function variantSummary({ specs }: VehicleVariant, reference?: VehicleReference | null): string {
  const { power_hp, displacement_cc, fuel_type, transmission, drivetrain } = specs;
  return [
    power_hp !== undefined && `${power_hp} hp`,
    displacement_cc !== undefined && `${displacement_cc} cc`,
    inWords(reference?.powertrains, fuel_type),
    inWords(reference?.transmissions, transmission),
    inWords(reference?.drive_types, drivetrain),
  ]
    .filter(Boolean)
    .join(' · ');
}

/** What the engine tells about the vehicle wins over what was known before. */
export function applyVariant(
  selection: VehicleSelection,
  { code, name, specs }: VehicleVariant,
): VehicleSelection {
  return {
    ...selection,
    variant_code: code,
    variant: name,
    body_type: specs.body_type ?? selection.body_type,
    powertrain: specs.fuel_type ?? selection.powertrain,
    transmission: specs.transmission ?? selection.transmission,
    drive_type: specs.drivetrain ?? selection.drive_type,
    engine_capacity_cc: specs.displacement_cc?.toString() ?? selection.engine_capacity_cc,
    power_hp: specs.power_hp?.toString() ?? selection.power_hp,
  };
}
