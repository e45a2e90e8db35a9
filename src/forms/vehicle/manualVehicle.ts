/*
 * Turns a vehicle typed as plain strings into a proposal for the server and a selection for the
 * quote. The answer to the proposal is read into an outcome, which can add codes to the selection;
 * without one the vehicle still goes on, as a manual one. Validation stands apart: the functions
 * that build the proposal and the selection do not call it.
 */
import type { ValueSuggestion } from '@/core/api/vehicles';
import { isRecord, parseJson, recordOf, textOf, unwrapped } from '@/core/domain/json';
import type { CopyKey } from '@/i18n/en';
import { MIN_MODEL_YEAR, nextYear, type YearRange } from './vehicleReference';
import type { VehicleSelection } from './vehicleSelection';

const ENTRY_FIELDS = [
  'make',
  'model',
  'year',
  'body_type',
  'vin',
  'registration_number',
  'engine_number',
  'powertrain',
  'vehicle_usage',
] as const;

type EntryField = (typeof ENTRY_FIELDS)[number];

/** A vehicle that the reference lacks, as typed. */
export type ManualVehicleEntry = Readonly<Record<EntryField, string>>;

export type ManualVehicleErrors = Partial<Record<EntryField, CopyKey>>;

/** What the server made of a proposed vehicle. */
export interface SuggestionOutcome {
  readonly reviewId?: string;
  readonly makeCode?: string;
  readonly modelCode?: string;
}

const LONGEST_NAME = 120;
const LONGEST_REGISTRATION = 40;
const LONGEST_ENGINE_NUMBER = 60;
/**
 * Looser than a standard VIN of 17 characters: "AB-12" passes.
 */
const VIN = /^[A-Za-z0-9-]{5,40}$/;

export const emptyManualEntry = (): ManualVehicleEntry =>
  Object.fromEntries(ENTRY_FIELDS.map((field) => [field, ''])) as ManualVehicleEntry;

/** Reads an entry that a form has kept as JSON. */
export function keptManualEntry(text = ''): ManualVehicleEntry | null {
  const entry = parseJson(text);
  // The blanks go first, so a field absent from the kept JSON is an empty string and not
  // undefined; validation and trimming read these fields without a check.
  return isRecord(entry) ? { ...emptyManualEntry(), ...entry } : null;
}

/** Gives the key of the text for each field that needs a change; `min` and `max` fill the one of the year. */
export function validateManualEntry(
  entry: ManualVehicleEntry,
  range?: YearRange | null,
): ManualVehicleErrors {
  const errors: ManualVehicleErrors = {};
  for (const field of ['make', 'model'] as const) {
    // Trimmed before it is judged: blanks alone count as missing, and blanks around a name do not
    // add to its length.
    const name = entry[field].trim();
    if (!name) errors[field] = 'vehicleErrRequired';
    else if (name.length > LONGEST_NAME) errors[field] = 'vehicleErrTooLong';
  }
  if (!entry.year) errors.year = 'vehicleErrRequired';
  else if (!isModelYear(entry.year, range)) errors.year = 'vehicleErrYear';
  // Optional, but blanks alone are not empty: they trim to nothing and fail the pattern.
  if (entry.vin && !VIN.test(entry.vin.trim())) errors.vin = 'vehicleErrVin';
  // Measured as typed, unlike the names, so 41 blanks are too long.
  if (entry.registration_number.length > LONGEST_REGISTRATION) {
    errors.registration_number = 'vehicleErrTooLong';
  }
  if (entry.engine_number.length > LONGEST_ENGINE_NUMBER) errors.engine_number = 'vehicleErrTooLong';
  return errors;
}

/** Proposes the model to the server, or the make when no model was typed. */
export function vehicleSuggestionPayload(
  entry: ManualVehicleEntry,
  riskAssetId?: string | null,
): ValueSuggestion {
  const [make, model] = [entry.make.trim(), entry.model.trim()];
  // An empty year stays an empty string here and does not become 0; "2018" becomes the number
  // 2018. What is empty is left out of the attributes below.
  const details = {
    model_year: entry.year && Number(entry.year),
    body_type: entry.body_type,
    powertrain: entry.powertrain,
    usage: entry.vehicle_usage,
    ...identifiers(entry),
    risk_asset_id: riskAssetId,
  };
  // A model of blanks has been trimmed to nothing by now, so the make is proposed to the list of
  // makes, without a parent.
  return {
    domain: 'vehicle',
    ...(model ? { list: 'models', text: model, parent: make } : { list: 'makes', text: make }),
    attributes: Object.fromEntries(Object.entries(details).filter(([, value]) => value)),
  };
}

export function suggestionOutcome(answer: unknown): SuggestionOutcome {
  const { review, value } = unwrapped(answer);
  return {
    reviewId: textOf(recordOf(review).id),
    makeCode: textOf(recordOf(value).make),
    modelCode: textOf(recordOf(value).model),
  };
}

/**
 * The vehicle stays manual until both codes are known: a make code alone is kept, but does not
 * make it a listed one.
 */
export function selectionFromManual(
  entry: ManualVehicleEntry,
  reviewId?: string | null,
  outcome?: SuggestionOutcome | null,
): VehicleSelection {
  const { makeCode, modelCode } = outcome ?? {};
  return {
    make_code: makeCode,
    make: entry.make.trim(),
    model_code: modelCode,
    model: entry.model.trim(),
    year: entry.year || undefined,
    body_type: entry.body_type || undefined,
    powertrain: entry.powertrain || undefined,
    vehicle_usage: entry.vehicle_usage || undefined,
    ...identifiers(entry),
    manual: !(makeCode && modelCode),
    review_id: reviewId || undefined,
  };
}

/**
 * Shared by the proposal and the selection, so both carry the same identifiers. The engine number
 * keeps its case; the other two are put in capitals.
 */
const identifiers = ({ vin, registration_number, engine_number }: ManualVehicleEntry) => ({
  vin: vin.trim().toUpperCase() || undefined,
  registration_number: registration_number.trim().toUpperCase() || undefined,
  engine_number: engine_number.trim() || undefined,
});

function isModelYear(text: string, range?: YearRange | null): boolean {
  // Without a range from the reference, the years run from 1950 to the one after the current year.
  const { min, max } = range ?? { min: MIN_MODEL_YEAR, max: nextYear(new Date()) };
  const year = Number(text);
  // "2018.5" is a number but not a whole one, and text that is no number gives NaN; both fail
  // here.
  return Number.isInteger(year) && year >= min && year <= max;
}
