/*
 * Lets a person describe a vehicle by hand and hands it on as a selection. The entry belongs to
 * the owner: each change goes up through `onChange` and comes back as a prop. On submit the entry
 * is checked, sent to the server as a suggestion and given to `onDone`, also when sending failed.
 * The vehicle reference supplies the choices and the range of years.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { VehiclesApi } from '@/core/api/vehicles';
import { SelectField } from '@/forms/fields/SelectField';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { FieldNote } from '@/ui/kit/FieldNote';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useFieldErrors } from '../useFieldErrors';
import {
  type ManualVehicleEntry,
  selectionFromManual,
  suggestionOutcome,
  validateManualEntry,
  vehicleSuggestionPayload,
} from './manualVehicle';
import { useVehicleReference } from './useVehicleReference';
import { MIN_MODEL_YEAR, modelYears, nextYear, type ReferenceEntry } from './vehicleReference';
import type { VehicleSelection } from './vehicleSelection';

interface Props {
  entry: ManualVehicleEntry;
  /**
   * Gets the whole entry, not just the field that changed.
   */
  onChange: (entry: ManualVehicleEntry) => void;
  /** The person went on without using this vehicle. */
  unused: boolean;
  riskAssetId?: string;
  onBack: () => void;
  /** `sent`: the server has the vehicle for review. */
  onDone: (vehicle: VehicleSelection, sent: boolean) => void;
}

/**
 * One set of names serves the entry, its errors and the inputs.
 */
type Field = keyof ManualVehicleEntry;

/** A vehicle that the reference lacks. It goes on with the quote at once, with or without a connection. */
export function ManualVehicleForm({ entry, onChange, unused, riskAssetId, onBack, onDone }: Props) {
  const { t } = useTranslation();
  const { reference } = useVehicleReference();
  // Locks the inputs and the way back while the suggestion is under way. Nothing here sets it
  // back, so the form stays locked until it is mounted anew.
  const [sending, setSending] = useState(false);
  const shown = useShown();
  const { errors, isValid } = useFieldErrors(() => validateManualEntry(entry, reference?.model_years));

  // Without a reference the years run from `MIN_MODEL_YEAR` to next year, so a year can be chosen
  // offline too.
  const range = reference?.model_years ?? { min: MIN_MODEL_YEAR, max: nextYear(new Date()) };
  const change = (field: Field) => (text: string) => onChange({ ...entry, [field]: text });
  // What text fields and choices share. The range goes along with each error, so that a message
  // can name the first and last year.
  const common = (field: Field, label: CopyKey) => {
    const error = errors[field];
    return { label: t(label), value: entry[field], error: error && t(error, { ...range }) };
  };
  const text = (field: Field, label: CopyKey, capitals: 'words' | 'characters', placeholder?: string) => (
    <TextField
      {...common(field, label)}
      placeholder={placeholder}
      autoCapitalize={capitals}
      autoCorrect={false}
      editable={!sending}
      onChangeText={change(field)}
    />
  );
  // The entries are empty until the reference is there; the choice then shows without options.
  const choice = (field: Field, label: CopyKey, entries: readonly ReferenceEntry[] = []) => (
    <SelectField
      {...common(field, label)}
      options={entries.map(({ code, label }) => ({ value: code, label }))}
      disabled={sending}
      onChange={change(field)}
    />
  );

  const submit = async () => {
    // Also marks the wrong fields, which is what makes their messages appear.
    if (!isValid()) return;
    setSending(true);
    // A failed request becomes null instead of an exception, so that the person can go on without
    // a connection.
    const outcome = await VehiclesApi.suggest(vehicleSuggestionPayload(entry, riskAssetId)).then(
      suggestionOutcome,
      () => null,
    );
    // Without an outcome the selection is built from the entry alone and `sent` is false. If the
    // form was left in the meantime, the late answer must not choose a vehicle.
    if (shown()) onDone(selectionFromManual(entry, outcome?.reviewId, outcome), outcome !== null);
  };

  return (
    <View style={{ gap: space.x4 }}>
      <Text type="cardTitle" role="heading" aria-level={3}>
        {t('vehicleManualTitle')}
      </Text>
      <Text color={colors.neutral600}>{t('vehicleManualBody')}</Text>
      {text('make', 'vehicleMake', 'words')}
      {text('model', 'vehicleModel', 'words')}
      {choice(
        'year',
        'vehicleYear',
        modelYears(range).map((year) => ({ code: year, label: year })),
      )}
      {choice('body_type', 'vehicleBodyType', reference?.body_types)}
      {choice('powertrain', 'vehicleFuel', reference?.powertrains)}
      {choice('vehicle_usage', 'vehicleUsage', reference?.usage_types)}
      {text('vin', 'vehicleVin', 'characters')}
      {text('registration_number', 'vehicleRegistration', 'characters', 'LT 000 AA')}
      {text('engine_number', 'vehicleEngineNumber', 'characters')}
      {unused && <FieldNote error={t('vehicleUseFirst')} />}
      <SubmitButton label={t('vehicleManualSubmit')} loading={sending} onPress={submit} />
      <Button variant="tertiary" label={t('vehicleBackToList')} disabled={sending} onPress={onBack} />
    </View>
  );
}

/** Tells whether the component is still there when an answer comes. */
function useShown() {
  const shown = useRef(true);
  useEffect(() => {
    // In strict mode React runs an effect, cleans it up and runs it again in development. The ref
    // outlives that, and without this line it would stay false.
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);
  // A function, because the answer comes later and must read the ref as it is then.
  return () => shown.current;
}
