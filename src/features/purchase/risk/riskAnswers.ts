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

const emptied = (keys: readonly string[]): FormValues => Object.fromEntries(keys.map((key) => [key, '']));

/** What the picker fills in beside them. */
const BUILD = ['year', 'body_type', 'powertrain', 'transmission'] as const;

/** A vehicle that is given up takes along what it had filled in; the next one may tell less. */
export const withVehicle = (values: FormValues, vehicle: VehicleSelection | null): FormValues => ({
  ...values,
  ...emptied([...CODES, 'make', 'model']),
  ...(vehicle ? { year: '', ...selectionToValues(vehicle) } : emptied(BUILD)),
});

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

/**
 * Takes over what a saved asset tells. What described another one goes, also where this one's record tells less: the
 * price would be for that one.
 */
export function withAsset(values: FormValues, asset: AssetRecord): FormValues {
  const isSameCar =
    Boolean(values.registration_number && asset.registration_number) &&
    !(['registration_number', 'make', 'model'] as const).some((key) => differs(values, asset, key));
  const obsolete = isSameCar
    ? [otherKey('make_code')]
    : Object.keys(values).filter((key) => !ABOUT_NO_ASSET.includes(key));
  const kept = { ...values, ...emptied(obsolete) };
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
