/*
 * Narrows a model down to generation, year and engine, and hands each pick up as a whole new
 * vehicle together with the codes chosen so far. Two loads are chained: the model brings the
 * generations, then a generation and a year bring the engines. The vehicle and the codes live with
 * the owner, so both must change in the same call to stay in step.
 */
import { VehiclesApi } from '@/core/api/vehicles';
import { SelectField } from '@/forms/fields/SelectField';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { useRowsOf } from './useRowsOf';
import { useVehicleReference } from './useVehicleReference';
import type { Chosen } from './VehicleFields';
import { pickGeneration, pickVariant, pickYear } from './vehiclePicks';
import {
  generationYears,
  inWords,
  modelYears,
  normalizeGenerations,
  normalizeVariants,
  type VehicleReference,
} from './vehicleReference';
import { type VehicleSelection, variantSummary } from './vehicleSelection';

interface Props {
  value: VehicleSelection;
  model: string;
  chosen: Chosen;
  onChange: (vehicle: VehicleSelection, chosen: Chosen) => void;
  /** What is wrong with the year. */
  error?: string;
}

/**
 * Both loaders are constants of the module, so they stay the same function from one render to the
 * next.
 */
const generationsOf = async (model: string) => normalizeGenerations(await VehiclesApi.generations(model));

const variantsOf = async (of: { model: string; generation: string; year: string }) =>
  normalizeVariants(await VehiclesApi.variants(of.model, of.generation, of.year));

/** Generation, year and engine of a model, as far as the reference knows them. */
export function VehicleVersionFields({ value, model, chosen, onChange, error }: Props) {
  const { t } = useTranslation();
  const { make } = chosen;
  const { reference } = useVehicleReference();

  // An empty model code becomes undefined, which useRowsOf takes as nothing chosen, so it asks for
  // no generations.
  const generations = useRowsOf(generationsOf, model || undefined);
  // Undefined until the rows are there, or when none has the chosen code. The years then span the
  // whole range and no engines are asked for.
  const generation = generations.rows.find(({ code }) => code === chosen.generation);
  const range = reference?.model_years;
  const years = generation ? generationYears(generation, range) : modelYears(range);
  // Engines are asked for by generation and year together. When pickGeneration clears a year that
  // does not fit, this choice is withdrawn until another year is picked.
  const variants = useRowsOf(
    variantsOf,
    generation && value.year ? { model, generation: generation.code, year: value.year } : undefined,
  );

  return (
    <>
      {(generations.loading || generations.rows.length > 0) && (
        <SelectField
          label={t('vehicleGeneration')}
          value={chosen.generation}
          loading={generations.loading}
          options={generations.rows.map(({ code, name, year_from, year_to }) => ({
            value: code,
            label: name,
            subtitle: year_from ? `${year_from}–${year_to ?? t('vehicleGenerationNow')}` : undefined,
          }))}
          onChange={(code) => {
            const picked = generations.rows.find((each) => each.code === code);
            if (!picked) return;
            // No variant goes along: pickGeneration takes the engine out of the vehicle, and its
            // code must leave the chosen ones too.
            onChange(pickGeneration(value, picked), { make, generation: code });
          }}
        />
      )}
      <SelectField
        label={t('vehicleYear')}
        value={value.year}
        options={years.map((year) => ({ value: year, label: year }))}
        error={error}
        onChange={(year) => {
          // Another year drops the engine, since engines are loaded per year. If the generation's
          // row is not loaded, its code stays chosen and pickYear leaves the vehicle's generation
          // as it is.
          onChange(pickYear(value, generation, year), { make, generation: chosen.generation });
        }}
      />
      {generation && (variants.loading || variants.rows.length > 0) && (
        <SelectField
          label={t('vehicleEngineVariant')}
          value={chosen.variant}
          loading={variants.loading}
          hint={t('vehicleVariantHint')}
          options={variants.rows.map((variant) => ({
            value: variant.code,
            label: variant.name,
            subtitle: variantSummary(variant, reference) || undefined,
          }))}
          onChange={(code) => {
            const picked = variants.rows.find((each) => each.code === code);
            if (!picked) return;
            onChange(pickVariant(value, generation, picked), { ...chosen, variant: code });
          }}
        />
      )}
      <Specifications vehicle={value} reference={reference} />
    </>
  );
}

/** What the chosen engine has filled in. */
function Specifications({
  vehicle,
  reference,
}: {
  vehicle: VehicleSelection;
  reference: VehicleReference | null;
}) {
  const { t } = useTranslation();
  const { variant_code, power_hp, engine_capacity_cc, powertrain, transmission } = vehicle;
  // Empty parts are filtered out: a power of 110 and a powertrain labelled "Essence", with nothing
  // else, read "110 hp · Essence".
  const known = [
    power_hp && `${power_hp} hp`,
    engine_capacity_cc && `${engine_capacity_cc} cc`,
    inWords(reference?.powertrains, powertrain),
    inWords(reference?.transmissions, transmission),
  ].filter(Boolean);
  // Dropping an engine leaves figures such as power_hp in the vehicle, so its code decides whether
  // they are shown.
  if (!variant_code || known.length === 0) return null;
  return (
    <Text type="meta" color={colors.neutral600}>
      {t('vehicleSpecsAutoFilled')} {known.join(' · ')}
    </Text>
  );
}
