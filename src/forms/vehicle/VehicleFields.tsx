/*
 * Leads from a make to its models and on to the version fields. Makes load at once and again
 * whenever the Chinese filter changes; models load for the chosen make. The vehicle itself lives
 * with the owner, and each pick sends up a new selection together with a new `chosen`, which holds
 * what the selection cannot. One error serves the whole vehicle and is shown at the first step
 * still open.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VehiclesApi } from '@/core/api/vehicles';
import { SelectField } from '@/forms/fields/SelectField';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Chip } from '@/ui/kit/Chip';
import { ChipRow } from '@/ui/kit/ChipRow';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { ListProblem } from './ListProblem';
import { useRowsOf } from './useRowsOf';
import { VehicleVersionFields } from './VehicleVersionFields';
import { pickMake, pickModel } from './vehiclePicks';
import { normalizeMakes, normalizeModels, type VehicleMake, type VehicleModel } from './vehicleReference';
import type { VehicleSelection } from './vehicleSelection';

/** What the picker remembers by itself: its owner may keep the vehicle in fields that have no room for it. */
export interface Chosen {
  /**
   * The code loads the models, and the name keeps the make readable when the loaded list lacks it.
   */
  readonly make?: Pick<VehicleMake, 'code' | 'name'>;
  /** The generation's code; a selection holds its name. */
  readonly generation?: string;
  readonly variant?: string;
}

interface Props {
  /**
   * Null as long as nothing is picked.
   */
  value: VehicleSelection | null;
  chosen: Chosen;
  /**
   * Both parts change together; an owner that kept only one would show a make that does not fit
   * the model.
   */
  onChange: (vehicle: VehicleSelection, chosen: Chosen) => void;
  error?: string;
  note: ReactNode;
  /** The vehicle is not listed. */
  onMissing: () => void;
}

/**
 * The most makes asked for in one request.
 */
const ALL_MAKES = 200;

/**
 * Stands outside the component so that it is the same function at each render.
 */
const modelsOf = async (make: string) => normalizeModels(await VehiclesApi.models(make));

/** The way down the vehicle reference: make, model, and what they leave open. */
export function VehicleFields({ value, chosen, onChange, error, note, onMissing }: Props) {
  const { t } = useTranslation();
  // The make is taken from `chosen`, not from `value`, whose owner may have no room for it.
  const { make } = chosen;
  const [chinese, setChinese] = useState(false);
  const makes = useLoad(
    async () => normalizeMakes(await VehiclesApi.makes('', { chinese, limit: ALL_MAKES })),
    [chinese],
  );
  // An empty code counts as no make.
  const models = useRowsOf(modelsOf, make?.code || undefined);
  const listed = makes.data ?? [];
  // Only a finished load can tell that there are no makes; before that the list is empty as well.
  const noMakes = !makes.loading && listed.length === 0;
  const noModels = make !== undefined && !models.loading && models.rows.length === 0;

  // Loading comes before an empty list, and both before the hint about common makes, which shows
  // only while there is neither a make nor an error.
  const makeHint = () => {
    if (makes.loading) return t('vehicleLoadingMakes');
    if (noMakes) return t('vehicleNoMakes', { query: chinese ? t('vehicleChineseChip') : '' });
    return make || error ? undefined : t('vehicleCommonMakes');
  };

  return (
    <>
      {makes.error ? (
        <ListProblem onRetry={makes.reload} />
      ) : (
        <SelectField
          label={t('vehicleMake')}
          placeholder={t('vehicleSearchMake')}
          value={make?.code}
          options={withChosen(listed, make).map(optionOf)}
          loading={makes.loading && listed.length === 0}
          hint={makeHint()}
          error={make ? undefined : error}
          sheetHeader={
            <ChipRow>
              <Chip
                role="checkbox"
                label={t('vehicleChineseChip')}
                selected={chinese}
                onPress={() => setChinese(!chinese)}
              />
            </ChipRow>
          }
          onChange={(code) => {
            // Choosing the same make again does nothing, so the model already picked is kept. For
            // another make, the new `chosen` has no generation or variant, since those belonged to
            // the old one.
            const picked = listed.find((each) => each.code === code);
            if (!picked || code === make?.code) return;
            onChange(pickMake(value, picked), { make: picked });
          }}
        />
      )}

      {models.failed ? (
        <ListProblem onRetry={models.reload} />
      ) : (
        <SelectField
          label={t('vehicleModel')}
          value={value?.model_code}
          options={models.rows.map(optionOf)}
          disabled={!make || noModels}
          loading={models.loading}
          hint={make ? (noModels ? t('vehicleNoModels') : undefined) : t('vehicleChooseMakeFirst')}
          error={make && !value?.model_code ? error : undefined}
          onChange={(code) => {
            const model = models.rows.find((each) => each.code === code);
            // Passing only the make on forgets the generation and variant of the model before.
            if (make && model) onChange(pickModel(value, make, model), { make });
          }}
        />
      )}

      {value?.model_code && (
        <VehicleVersionFields
          value={value}
          model={value.model_code}
          chosen={chosen}
          onChange={onChange}
          error={error}
        />
      )}
      {note}
      <View style={styles.missing}>
        <Text type="meta" color={colors.neutral600}>
          {t('vehicleCantFind')}
        </Text>
        <Button
          variant="tertiary"
          size="small"
          label={t('vehicleAddManually')}
          onPress={onMissing}
          style={styles.link}
        />
      </View>
    </>
  );
}

/** The chosen make may be missing among the Chinese ones. */
const withChosen = (makes: readonly VehicleMake[], chosen: Chosen['make']) =>
  !chosen || makes.some(({ code }) => code === chosen.code) ? makes : [{ ...chosen, aliases: [] }, ...makes];

/**
 * Without aliases the joined text is empty and becomes undefined, so that the option has no
 * subtitle.
 */
const optionOf = ({ code, name, aliases }: Pick<VehicleModel, 'code' | 'name' | 'aliases'>) => ({
  value: code,
  label: name,
  subtitle: aliases.join(' · ') || undefined,
});

/**
 * Without padding of its own the button lines up with the words before it, and on a narrow screen
 * it wraps below them.
 */
const styles = StyleSheet.create({
  missing: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.x2 },
  link: { paddingHorizontal: 0 },
});
