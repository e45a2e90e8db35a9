import type { AssetRecord } from '@/core/api/assets';
import { bare } from '@/core/domain/text';
import type { FormValues } from '@/forms/formValues';
import { otherKey } from '@/forms/masterValues';
import { selectionToValues, type VehicleSelection } from '@/forms/vehicle/vehicleSelection';

/** What ties the answers to a vehicle of the reference. */
const CODES = [
  'make_code',
  'model_code',
  'vehicle_generation_code',
  'vehicle_variant_code',
  'vehicle_review_id',
] as const;

/** What people say about the cover and about those who drive; all else describes the car, home or business. */
const ABOUT_NO_ASSET: readonly string[] = [
  'cover_type',
  'start_date',
  'travel_countries',
  'drivers',
  'main_driver_birth_date',
  'licence_issued_on',
  'claims_last_3_years',
];

const emptied = (keys: readonly string[]): FormValues => Object.fromEntries(keys.map((key) => [key, '']));

/** The answers that hold for another car, home or business as well. */
const forAnother = (values: FormValues): FormValues => ({
  ...values,
  ...emptied(Object.keys(values).filter((key) => !ABOUT_NO_ASSET.includes(key))),
});

/** Another vehicle must not be insured with the plate, fuel and power of the one before. */
export function withVehicle(values: FormValues, vehicle: VehicleSelection | null): FormValues {
  // A make alone is no vehicle yet: what was answered beside it is meant for the one that is named now.
  const isOnlyMake = values.make_code && !values.model_code && !values.model;
  const isAnother =
    !isOnlyMake &&
    (!vehicle ||
      (['make_code', 'model_code'] as const).some((key) => values[key] && values[key] !== vehicle[key]));
  return {
    ...(isAnother ? forAnother(values) : values),
    ...emptied([...CODES, 'make', 'model']),
    ...(vehicle && { year: '', ...selectionToValues(vehicle) }),
  };
}

type Known = Pick<AssetRecord, 'registration_number' | 'make' | 'model'>;

const differs = (values: FormValues, asset: Known, key: keyof Known) =>
  Boolean(values[key] && asset[key]) && bare(values[key]) !== bare(asset[key]);

/** Whether the answers still speak of a saved asset. Its plate tells a car from all others, else make and model do. */
export function isAboutAsset(values: FormValues, asset: Known): boolean {
  // Emptied by hand: its owner is naming another vehicle.
  if (values.make === '') return false;
  if (values.registration_number && asset.registration_number) {
    return !differs(values, asset, 'registration_number');
  }
  return !differs(values, asset, 'make') && !differs(values, asset, 'model');
}

/**
 * Takes over what a saved asset tells. What described another one goes, also where this one's record tells less: the
 * price would be for that one.
 */
export function withAsset(values: FormValues, asset: AssetRecord): FormValues {
  const isSameCar =
    Boolean(values.registration_number && asset.registration_number) &&
    !(['registration_number', 'make', 'model'] as const).some((key) => differs(values, asset, key));
  const kept = isSameCar ? { ...values, ...emptied([otherKey('make_code')]) } : forAnother(values);
  const known = (['registration_number', 'make', 'model', 'year'] as const).filter(
    (key) => asset[key] && !kept[key],
  );
  return { ...kept, ...Object.fromEntries(known.map((key) => [key, String(asset[key])])) };
}

const ABOUT_PERSON = /(^|_)(age|date_of_birth|occupation)(_|$)/;

/** Another person is of another age, and does other work. */
export const withoutPerson = (values: FormValues): FormValues => ({
  ...values,
  ...emptied(Object.keys(values).filter((key) => ABOUT_PERSON.test(key))),
});
