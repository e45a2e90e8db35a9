/*
 * Works out the vehicle that follows from each pick. Each function returns a new object and leaves
 * the held one untouched, dropping what the pick makes untrue. A pick of make, model, generation
 * or year removes the engine; only pickVariant puts one in.
 */
import {
  type VehicleGeneration,
  type VehicleMake,
  type VehicleModel,
  type VehicleVariant,
  wasBuiltIn,
} from './vehicleReference';
import { applyVariant, type VehicleSelection } from './vehicleSelection';

type Named<T extends { readonly code: string; readonly name: string }> = Pick<T, 'code' | 'name'>;
type Held = VehicleSelection | null;

/** Another make is another vehicle: only its year stays. */
export const pickMake = (held: Held, make: Named<VehicleMake>): VehicleSelection => ({
  make_code: make.code,
  make: make.name,
  model: '',
  year: held?.year,
});

/** Another model than the one chosen before is another vehicle, too. */
export function pickModel(
  held: Held,
  make: Named<VehicleMake>,
  model: Named<VehicleModel>,
): VehicleSelection {
  // Needs an earlier model code: a vehicle without one keeps its other details, such as its usage.
  const isAnother = held?.model_code && held.model_code !== model.code;
  const before = held && !isAnother ? held : pickMake(held, make);
  // The review and the generation go even when the same model is picked again.
  const { review_id, generation_code, generation, ...kept } = withoutVariant(before);
  return {
    ...kept,
    make_code: make.code,
    make: make.name,
    model_code: model.code,
    model: model.name,
    manual: false,
  };
}

/**
 * A held 2016 survives a generation built from 2013 on, while 2010 is cleared. A generation
 * without a body type leaves the held one.
 */
export const pickGeneration = (held: VehicleSelection, generation: VehicleGeneration): VehicleSelection => ({
  ...withGeneration(withoutVariant(held), generation),
  year: held.year && wasBuiltIn(generation, held.year) ? held.year : undefined,
  body_type: generation.body_type ?? held.body_type,
});

export const pickYear = (
  held: VehicleSelection,
  generation: VehicleGeneration | undefined,
  year: string,
): VehicleSelection => ({ ...withGeneration(withoutVariant(held), generation), year });

export const pickVariant = (
  held: VehicleSelection,
  generation: VehicleGeneration,
  variant: VehicleVariant,
): VehicleSelection => applyVariant(withGeneration(held, generation), variant);

/** A form that keeps the vehicle in fields of its own has none for the name of the generation. */
const withGeneration = (held: VehicleSelection, generation?: VehicleGeneration): VehicleSelection =>
  generation ? { ...held, generation_code: generation.code, generation: generation.name } : held;

/**
 * Takes out the code and the name only; figures such as power_hp stay.
 */
function withoutVariant({ variant_code, variant, ...kept }: VehicleSelection): VehicleSelection {
  return kept;
}
