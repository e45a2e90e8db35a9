import type { AssetRecord } from '@/core/api/assets';
import { bare } from '@/core/domain/text';
import type { FormValues } from '@/forms/formValues';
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

export const withVehicle = (values: FormValues, vehicle: VehicleSelection | null): FormValues => ({
  ...values,
  ...emptied([...CODES, 'make', 'model']),
  ...(vehicle && { year: '', ...selectionToValues(vehicle) }),
});

/** Whether the answers still speak of a saved asset. Its plate tells a car from all others, else make and model do. */
export function isAboutAsset(values: FormValues, asset: AssetRecord): boolean {
  const differs = (key: 'registration_number' | 'make' | 'model') =>
    Boolean(values[key] && asset[key]) && bare(values[key]) !== bare(asset[key]);
  if (values.registration_number && asset.registration_number) return !differs('registration_number');
  return !differs('make') && !differs('model');
}

/**
 * Takes over what a saved asset tells. It names no vehicle of the reference, so the codes of one chosen before must
 * go: the price would be for that one.
 */
export function withAsset(values: FormValues, asset: AssetRecord): FormValues {
  const known = (['registration_number', 'make', 'model', 'year'] as const).filter((key) => asset[key]);
  return {
    ...values,
    ...emptied(CODES),
    ...Object.fromEntries(known.map((key) => [key, String(asset[key])])),
  };
}
