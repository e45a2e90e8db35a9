/*
 * Turns the vehicle from the picker and the answers of the form into what is saved as an asset.
 * Each value is settled by falling through empty strings to the next source, and optional facts
 * that stay empty are left out.
 */
import type { AssetFacts } from '@/core/api/assets';
import type { VehicleSelection } from '@/forms/vehicle/vehicleSelection';
import { selectionLabel } from '@/forms/vehicle/vehicleSelection';

/** What the form asks beside the picker; an answer here wins over what the picker knows. */
export type VehicleDetails = Partial<
  Record<'year' | 'body_type' | 'powertrain' | 'transmission' | 'vehicle_usage', string>
>;

interface VehicleDraft {
  readonly vehicle: VehicleSelection;
  readonly details: VehicleDetails;
  readonly nickname: string;
  readonly registration: string;
}

/**
 * What was typed goes before the picker's number: ' lt 1 aa ' becomes 'LT 1 AA'. Gives an empty
 * string when there is neither.
 */
export const registrationOf = ({ vehicle, registration }: Pick<VehicleDraft, 'vehicle' | 'registration'>) =>
  (registration || vehicle.registration_number || '').trim().toUpperCase();

export function vehicleToSave({ vehicle, details, nickname, registration }: VehicleDraft, unnamed: string) {
  const registration_number = registrationOf({ vehicle, registration });
  const { make, model, make_code, model_code, review_id, vin, engine_number } = vehicle;
  const year = details.year || vehicle.year;
  // Transmission is taken from the form alone; a picker's value for it is not saved.
  const optional = {
    make_code,
    model_code,
    vehicle_review_id: review_id,
    vin,
    engine_number,
    year: year ? Number(year) : undefined,
    body_type: details.body_type || vehicle.body_type,
    powertrain: details.powertrain || vehicle.powertrain,
    vehicle_usage: details.vehicle_usage || vehicle.vehicle_usage,
    transmission: details.transmission,
  };
  // Drops undefined and empty strings, and also a year that is no number, since NaN is falsy.
  // Registration number, make and model stand outside this filter and are passed on even when
  // empty.
  const known = Object.entries(optional).filter(([, value]) => value);
  const facts: AssetFacts = { registration_number, make, model, ...Object.fromEntries(known) };
  // A nickname of spaces counts as none: the name is then make and model, and the caller's word
  // for an unnamed vehicle comes last.
  return {
    display_name: nickname.trim() || selectionLabel({ make, model }) || unnamed,
    registration_number,
    facts,
  };
}

/** Another make or model is another vehicle: what was said about the one before does not hold for it. */
export const isSameVehicle = (before: VehicleSelection | null, after: VehicleSelection | null): boolean =>
  before?.make === after?.make && before?.model === after?.model;
