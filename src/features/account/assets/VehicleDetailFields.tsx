/*
 * Offers select fields for details of a vehicle and hides those that the picker has settled. The
 * fields hold no state: a choice is handed to the parent as a new details object, and comes back
 * through the props. The lists of options come from the vehicle reference; when it fails to load,
 * an error card offers to try again.
 */
import { SelectField } from '@/forms/fields/SelectField';
import { useVehicleReference } from '@/forms/vehicle/useVehicleReference';
import { modelYears, type ReferenceEntry } from '@/forms/vehicle/vehicleReference';
import type { VehicleSelection } from '@/forms/vehicle/vehicleSelection';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { Card } from '@/ui/kit/Card';
import type { VehicleDetails } from './vehicleAsset';

interface Props {
  vehicle: VehicleSelection;
  details: VehicleDetails;
  onChange: (details: VehicleDetails) => void;
}

/** What the picker leaves open about a vehicle. */
export function VehicleDetailFields({ vehicle, details, onChange }: Props) {
  const { t } = useTranslation();
  const { reference, error, retry } = useVehicleReference();

  // Shows the answer given here, else what the picker knows. An undefined last argument would
  // bring back the picker's value, which is why transmission passes an empty string: vehicleToSave
  // does not save the picker's transmission, so it must not look chosen here.
  const choice = (
    key: keyof VehicleDetails,
    label: CopyKey,
    entries: readonly ReferenceEntry[] = [],
    known: string | undefined = vehicle[key],
  ) => (
    <SelectField
      label={t(label)}
      value={details[key] ?? known}
      options={entries.map(({ code, label: name }) => ({ value: code, label: name }))}
      onChange={(value) => onChange({ ...details, [key]: value })}
    />
  );
  // A year is its own code and label, which gives it the shape that the other lists have.
  const years = modelYears(reference?.model_years).map((year) => ({ code: year, label: year }));

  return (
    <Card>
      {/* The picker asks for the year of a vehicle that it lists. */}
      {!vehicle.model_code && choice('year', 'vehicleYear', years)}
      {error && <ErrorCard error={null} fallback={t('vehicleLoadError')} onRetry={() => void retry()} />}
      {!(vehicle.manual && vehicle.body_type) &&
        choice('body_type', 'vehicleBodyType', reference?.body_types)}
      {choice('powertrain', 'vehicleFuel', reference?.powertrains)}
      {choice('transmission', 'vehicleTransmission', reference?.transmissions, '')}
      {choice('vehicle_usage', 'vehicleUsage', reference?.usage_types)}
    </Card>
  );
}
